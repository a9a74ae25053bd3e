/*
 * Keeps one wallet key per account and lets the application use it through a session. A `logins`
 * request stores the account's token and the way back, the `login` page shows a button, and its
 * POST makes the key if needed, opens a session and redirects with it. Later requests name that
 * session to show the address, have a call answered or log out.
 */
import { randomUUID } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { readToken } from '../accounts.ts'
import { type LocalService, readJson, sendJson, sendPage } from '../service.ts'
import { answerWith, type Call, createKey, type Key, unsupported } from './keys.ts'

type Input = Call & { session: string; idToken: string; returnTo: string }

const title = 'ウォレット保管'

/** Stands for the service that holds the keys of wallets made in the application: one an account. */
export function custodyService(): LocalService {
  const keys = new Map<string, Promise<Key>>()
  const logins = new Map<string, { idToken: string; returnTo: string }>()
  const sessions = new Map<string, Promise<Key>>()

  // The page that the application is left for. Its button leads back.
  function signIn(id: string, { method }: IncomingMessage, response: ServerResponse) {
    const login = logins.get(id)
    const uid = readToken(login?.idToken)?.uid
    // An unknown or used id and a token without a `uid` end on the same page.
    if (!login || !uid) return sendPage(response, title, '<p>このリンクは使用できません。</p>')
    if (method !== 'POST')
      return sendPage(
        response,
        title,
        '<p>アプリのアカウントでサインインします。</p><form method="post"><button>続ける</button></form>',
      )
    // A login works once; showing the page by GET does not use it up.
    logins.delete(id)
    // Logout drops the session but not this key, so the account has the same address at its next
    // sign-in.
    if (!keys.has(uid)) keys.set(uid, createKey())
    const session = randomUUID()
    sessions.set(session, keys.get(uid)!)
    // 303 turns the form's POST into a GET, and a browser does not send the part after `#` to the
    // server.
    response.writeHead(303, { location: `${login.returnTo}#session=${session}` }).end()
  }

  return {
    async handle(request, response) {
      const { pathname, searchParams } = new URL(request.url ?? '', 'http://local')
      const action = pathname.split('/')[3]
      // Comes before `readJson`, since a page visit and its form carry no JSON.
      if (action === 'login') return signIn(searchParams.get('id') ?? '', request, response)

      const { session, idToken, returnTo, ...call } = await readJson<Input>(request)
      if (action === 'logins') {
        // The way back carries the session, so it leads to the asking site alone.
        if (!readToken(idToken) || new URL(returnTo).host !== request.headers.host)
          return sendJson(response, null, 401)
        const id = randomUUID()
        logins.set(id, { idToken, returnTo })
        return sendJson(response, id)
      }
      if (action === 'session') return sendJson(response, sessions.has(session))
      if (action === 'logout') return sendJson(response, sessions.delete(session))

      // An unknown session gives undefined here and so a 401.
      const key = await sessions.get(session)
      if (!key) sendJson(response, null, 401)
      else if (action === 'home') sendPage(response, title, `<p>${key.address}</p>`)
      else sendJson(response, (await answerWith(key, call)) ?? unsupported)
    },
  }
}
