import { type Address, createClient, custom, getContract } from 'viem'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { itemRegistererAbi, minimalForwarderAbi } from './contractInterfaces'
import type { WalletProvider } from './walletSigner'

/** Reads through the wallet, and so on whichever network that is on. */
const readerOf = (provider: WalletProvider) => ({ public: createClient({ transport: custom(provider) }) })

export const getForwarderContract = (provider: WalletProvider) =>
  getContract({
    address: runtimeConfig.nft.contractAddress.forwarderAddress as Address,
    abi: minimalForwarderAbi,
    client: readerOf(provider),
  })

export const getItemRegistererContract = (provider: WalletProvider) =>
  getContract({
    address: runtimeConfig.nft.contractAddress.ItemRegisterer as Address,
    abi: itemRegistererAbi,
    client: readerOf(provider),
  })
