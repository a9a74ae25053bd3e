import { useEffect, useState } from 'react'
import { getWalletBalance } from '#/shell/wallet/walletNetworks'

/** Read once an address. Empty until then, and when the chain doesn't answer. */
export function useWalletBalance(address: string | null | undefined) {
  const [balances, setBalances] = useState<Record<string, string>>({})
  useEffect(() => {
    if (!address) return
    getWalletBalance(address).then(
      (balance) => setBalances((known) => ({ ...known, [address]: balance })),
      () => {},
    )
  }, [address])
  return (address && balances[address]) || ''
}
