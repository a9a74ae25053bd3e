import { page } from '#/components/page'
import { ConsoleCryptocurrencyWalletTemplate } from './ConsoleCryptocurrencyWalletTemplate'
import { useConsoleCryptocurrencyWallet } from './useConsoleCryptocurrencyWallet'

export default page(useConsoleCryptocurrencyWallet, ConsoleCryptocurrencyWalletTemplate)
