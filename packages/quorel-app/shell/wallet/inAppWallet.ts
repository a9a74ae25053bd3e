import { getCustodyAccount, setCustodyAccount, setRedirectAfterLogin } from '#/shell/device/preferences'
import { needUnit } from '#/shell/navigation/chunkRecovery'
import { getAccessToken } from '#/shell/session/accessToken'
import { noteAsker } from '#/shell/session/noteAsker'
import { endCustodySession, onCustodySessionEnd } from './custodySession'
import { signerOf, type WalletProvider } from './walletSigner'

/** The service that holds the keys of wallets made in the application, once it has started. */
export interface Custody {
  /** Null while nobody is signed in to it. */
  provider(): WalletProvider | null
  /** Leaves for its sign-in, which comes back to `returnTo`. It settles only by failing. */
  signIn(idToken: string, returnTo: string): Promise<unknown>
  signOut(): Promise<unknown>
  showHome(): Promise<unknown>
}

let starting: Promise<Custody> | undefined

async function start() {
  const { startCustody } = await needUnit(() =>
    import.meta.env.QUOREL_WALLET_URL ? import('./localCustody') : import('./hostedCustody'),
  )
  return startCustody()
}

/** Fetches and starts the service's library, which picks up a sign-in that has just come back. */
function initInAppWallet() {
  if (starting) return starting
  const started = start()
  starting = started
  started.catch(() => {
    starting = undefined
  })
  onCustodySessionEnd(() => {
    starting = undefined
    started.then((custody) => custody.signOut()).catch(() => undefined)
  })
  return started
}

async function custodyOf(uid: string) {
  if ((await getCustodyAccount()) !== uid) {
    endCustodySession()
    await setCustodyAccount(uid)
  }
  return initInAppWallet()
}

// A browser may bring the page back as it was left, with the sign-in still waiting.
const cameBack = () =>
  new Promise<void>((resolve) => addEventListener('pageshow', () => resolve(), { once: true }))

/** Signs the account in to the service. Unless it is already, the page is left and nothing follows here. */
export async function connectInAppWallet(uid: string) {
  const idToken = await getAccessToken({ forceUpdateToken: true })
  if (!idToken) throw new Error('get jwtToke failed')
  const { origin, pathname, search } = location
  await setRedirectAfterLogin(pathname)
  const custody = await custodyOf(uid)
  if (custody.provider()) return
  noteAsker(uid)
  try {
    await Promise.race([custody.signIn(idToken, origin + pathname + search), cameBack()])
  } finally {
    starting = undefined
  }
}

async function signedInCustody(uid: string) {
  const custody = await custodyOf(uid)
  const provider = custody.provider()
  // The user has turned back from the sign-in; the code is that of any refusal in a wallet.
  if (!provider)
    throw Object.assign(new Error("The custody service's provider was not found"), { code: 4001 })
  return { custody, provider }
}

export const getInAppWalletSigner = async (uid: string) =>
  signerOf((await signedInCustody(uid)).provider, 'eth_accounts')

export const openInAppWalletHome = async (uid: string) => (await signedInCustody(uid)).custody.showHome()
