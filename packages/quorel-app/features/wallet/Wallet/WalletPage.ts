import { page } from '#/components/page'
import { useWallet } from './useWallet'
import { WalletTemplate } from './WalletTemplate'

export default page(useWallet, WalletTemplate)
