import { useQuery } from '@apollo/client/react'
import { useEffect, useEffectEvent, useState } from 'react'
import { gachaTicketId } from '#/components/gacha/gachaTicketId'
import { createPageHook } from '#/components/page'
import { useCustodyErrand } from '#/components/wallet/useCustodyErrand'
import { useWalletAttempt } from '#/components/wallet/useWalletAttempt'
import { useWalletBalance } from '#/components/wallet/useWalletBalance'
import { useWalletConnection } from '#/components/wallet/useWalletConnection'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useLoaded } from '#/shell/data/useLoaded'
import { isNativeApp } from '#/shell/device/platform'
import { useCurrentUser } from '#/shell/session/session'
import { hasPassword } from '#/shell/session/user'
import { openInAppWalletHome } from '#/shell/wallet/inAppWallet'
import { isMetamaskPresent } from '#/shell/wallet/metamask'
import { WalletDocument } from './Wallet.generated'

const place = 'walletTemplate'

/** What lies over the wallet choice on the way to MetaMask. */
type Detour = 'passwordRequired' | 'password' | 'guide'

function useInAppWalletView() {
  const { attempt, busy } = useWalletAttempt(place)
  const { isDue, begin, finish } = useCustodyErrand('open')
  const show = useEffectEvent(() => attempt(() => finish(openInAppWalletHome)))
  useEffect(() => {
    if (isDue && !busy) void show()
  }, [isDue, busy])
  return { opening: busy || isDue, open: () => attempt(begin) }
}

export const useWallet = createPageHook(() => {
  const { user } = useCurrentUser()
  const [detour, setDetour] = useState<Detour>()
  const query = useQuery(WalletDocument, { variables: { gachaTicketId } })
  const wallet = useLoaded(query)
  const connection = useWalletConnection({ isArtist: false, refetch: query.refetch, place })
  const balance = useWalletBalance(
    runtimeConfig.modules.nft ? wallet.data?.user?.cryptoWallet?.address : null,
  )
  const view = useInAppWalletView()

  function onChooseMetamask() {
    // In MetaMask's own browser only a password signs in.
    if (!hasPassword(user)) setDetour('passwordRequired')
    else if (isNativeApp() && !isMetamaskPresent()) setDetour('guide')
    else void connection.connectMetamask()
  }

  return {
    state: { wallet, balance, connection, detour, opening: view.opening },
    actions: {
      onChooseMetamask,
      onSetPassword: () => setDetour('password'),
      onCloseDetour: () => setDetour(undefined),
      openInAppWallet: view.open,
    },
  }
})
