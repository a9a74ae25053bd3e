import { formatEther } from 'viem'
import { runtimeConfig } from '#/shell/config/runtimeConfig'

const walletNetworks = {
  polygon: {
    chainId: '0x89',
    displayName: 'Polygon Mainnet',
    ticker: 'MATIC',
    tickerName: 'Matic',
    custodyNetwork: 'mainnet',
    ...runtimeConfig.nft.polygon,
  },
  mumbai: {
    chainId: '0x13881',
    displayName: 'Polygon Testnet (Mumbai)',
    ticker: 'MUMBAI',
    tickerName: 'Mumbai',
    custodyNetwork: 'testnet',
    ...runtimeConfig.nft.mumbai,
  },
} as const

export const walletNetwork = walletNetworks[runtimeConfig.environment === 'production' ? 'polygon' : 'mumbai']

/** In whole coins, always with a decimal point: "12.0". */
export async function getWalletBalance(address: string) {
  const response = await fetch(walletNetwork.rpcUrl, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ jsonrpc: '2.0', id: 1, method: 'eth_getBalance', params: [address, 'latest'] }),
  })
  const { result, error } = (await response.json()) as { result?: string; error?: { message?: string } }
  if (!result) throw new Error(error?.message ?? 'The chain gave no balance')
  const coins = formatEther(BigInt(result))
  return coins.includes('.') ? coins : `${coins}.0`
}
