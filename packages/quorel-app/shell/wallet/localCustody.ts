import { custodySessionKey } from './custodySession'
import type { Custody } from './inAppWallet'
import type { WalletProvider } from './walletSigner'

const service = import.meta.env.QUOREL_WALLET_URL

async function post(path: string, input: object) {
  const response = await fetch(`${service}/${path}`, { method: 'POST', body: JSON.stringify(input) })
  if (!response.ok) throw new Error(`The custody service answered ${response.status}`)
  return response
}

function showPage(html: string) {
  const dialog = document.body.appendChild(document.createElement('dialog'))
  dialog.innerHTML = `<iframe title="wallet" sandbox width="280" height="280" style="border: 0"></iframe>
    <form method="dialog" style="text-align: center"><button>閉じる</button></form>`
  dialog.querySelector('iframe')!.srcdoc = html
  dialog.onclose = () => dialog.remove()
  dialog.showModal()
}

/** Speaks to the custody service on this machine. */
export async function startCustody(): Promise<Custody> {
  const arrived = new URLSearchParams(location.hash.slice(1)).get('session')
  if (arrived) {
    localStorage.setItem(custodySessionKey, arrived)
    history.replaceState(history.state, '', location.pathname + location.search)
  }
  const session = localStorage.getItem(custodySessionKey)
  const isSignedIn = !!session && (await (await post('session', { session })).json())

  const provider: WalletProvider = {
    async request(call) {
      const { result, error } = await (await post('request', { session, ...call })).json()
      if (error) throw error
      return result
    },
  }

  return {
    provider: () => (isSignedIn ? provider : null),
    async signIn(idToken, returnTo) {
      const id = await (await post('logins', { idToken, returnTo })).json()
      location.assign(`${service}/login?id=${id}`)
      return new Promise(() => {})
    },
    signOut: () => post('logout', { session }),
    showHome: async () => showPage(await (await post('home', { session })).text()),
  }
}
