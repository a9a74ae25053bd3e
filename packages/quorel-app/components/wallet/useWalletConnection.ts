import { skipToken, useQuery } from '@apollo/client/react'
import { useEffect, useEffectEvent, useState } from 'react'
import { CryptoWalletType } from '#/api/enumerations/users'
import { useTranslator } from '#/i18n/useTranslator'
import { getInAppWalletSigner } from '#/shell/wallet/inAppWallet'
import { requestMetamaskAccount } from '#/shell/wallet/metamask'
import { useCustodyErrand } from './useCustodyErrand'
import { useWalletAttempt } from './useWalletAttempt'
import { useWalletAuthorization, walletDocuments } from './useWalletAuthorization'

interface Options {
  isArtist: boolean
  /** Of the screen's query. Nobody waits for it, and its failure changes no outcome. */
  refetch: () => unknown
  /** Under which failures are reported. */
  place?: string
  /** Said when MetaMask is bound, instead of the usual text. */
  connectedText?: string
  /** The choice stays after an attempt, until the user closes it. */
  staysOpen?: boolean
}

export type WalletConnection = ReturnType<typeof useWalletConnection>

/** Binding a wallet of either kind, drawn by `WalletConnectDialogs`. It also finishes a creation that comes back to the screen. */
export function useWalletConnection({ isArtist, refetch, place, connectedText, staysOpen }: Options) {
  const role = isArtist ? 'artist' : 'user'
  const { t } = useTranslator('wallet')
  const [layer, setLayer] = useState<'choice' | 'confirmation'>()
  const { attempt, busy } = useWalletAttempt(place)
  const authorize = useWalletAuthorization(role)
  const creation = useCustodyErrand(role)
  const close = () => setLayer(undefined)
  const endAttempt = () => setLayer((shown) => (staysOpen && shown ? 'choice' : undefined))

  async function bind(...what: Parameters<typeof authorize>) {
    try {
      await authorize(...what)
    } finally {
      // Also after a refusal: another window may have bound a wallet meanwhile.
      Promise.resolve(refetch()).catch(() => undefined)
    }
  }

  // Only the service's own word that there is no wallet yet lets a creation go on.
  const owner = useQuery(
    walletDocuments[role].owner,
    creation.isDue ? { fetchPolicy: 'network-only', nextFetchPolicy: 'cache-first' } : skipToken,
  )
  const isAnswered = creation.isDue && !owner.loading && !owner.error && !!owner.data
  const finishCreation = useEffectEvent(() =>
    attempt(() =>
      creation.finish(async (uid) => {
        if (owner.data?.[role]?.cryptoWallet?.address) return
        await bind(CryptoWalletType.Web3auth, await getInAppWalletSigner(uid), t('walletCreated'))
      }),
    ),
  )
  useEffect(() => {
    if (isAnswered && !busy) void finishCreation()
  }, [isAnswered, busy])

  return {
    layer,
    connecting: busy,
    /** A wallet that was just created is being bound. */
    inAppWalletLoading: creation.isDue,
    /** Why that has to wait; it goes on by itself when the service answers. */
    error: creation.isDue ? owner.error : undefined,
    open: () => setLayer('choice'),
    close,
    askToCreate: () => setLayer('confirmation'),
    connectInAppWallet: () => attempt(creation.begin, endAttempt),
    connectMetamask: () =>
      attempt(
        async () =>
          bind(CryptoWalletType.Metamask, await requestMetamaskAccount(), connectedText ?? t('connected')),
        endAttempt,
      ),
  }
}
