import { type Address, createClient, custom, getContract } from 'viem'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { minimalForwarderAbi } from './contractInterfaces'
import type { WalletProvider } from './walletSigner'

/** Read through the wallet, and so on whichever network that is on. */
export const getForwarderContract = (provider: WalletProvider) =>
  getContract({
    address: runtimeConfig.nft.contractAddress.forwarderAddress as Address,
    abi: minimalForwarderAbi,
    client: { public: createClient({ transport: custom(provider) }) },
  })
