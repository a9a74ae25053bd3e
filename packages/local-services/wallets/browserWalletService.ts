/*
 * Plays a browser wallet: it serves the provider script once installed, and answers the calls that
 * arrive at `/request` with a key of its own. The control methods set up what comes next, such as
 * a refusal or a forged signature, and each of these two is used up by the call it applies to.
 */
import { readFileSync } from 'node:fs'
import { type LocalService, readJson, sendJson, sendPage } from '../service.ts'
import { answerWith, type Call, createKey, type Key } from './keys.ts'

export const providerScript = readFileSync(new URL('./provider.js', import.meta.url), 'utf8')

const title = 'テスト用ウォレット'

/** The other half of `provider.js`: its key, and its user, who agrees to everything unless told otherwise. */
export function browserWalletService(): LocalService {
  let isInstalled = false
  let key: Promise<Key> | undefined
  let refusal: { method: string; after: number } | undefined
  let forges = false
  const asked: string[] = []
  // Keeps the promise and not the key, so that calls arriving together share one.
  const ownKey = () => (key ??= createKey())

  async function answer(call: Call) {
    asked.push(call.method)
    // Only calls of the named method count down: with `after` at 1 the first passes and the second
    // is refused.
    if (refusal?.method === call.method && refusal.after-- === 0) {
      refusal = undefined
      return { error: { code: 4001, message: 'User rejected the request.' } }
    }
    const own = await ownKey()
    if (!forges || !/sign/.test(call.method)) return answerWith(own, call)
    forges = false
    // A fresh key goes out under the wallet's own address, so key and address no longer belong
    // together.
    return answerWith({ ...(await createKey()), address: own.address }, call)
  }

  return {
    async handle(request, response) {
      if (request.url?.endsWith('/request')) return sendJson(response, await answer(await readJson(request)))
      if (request.url?.endsWith('/installed.js')) {
        response.writeHead(200, { 'content-type': 'text/javascript', 'cache-control': 'no-store' })
        return void response.end(isInstalled ? providerScript : '')
      }
      // Any other address is the vendor's download page or app link.
      isInstalled ||= request.method === 'POST'
      const content = isInstalled
        ? '<p>追加しました。アプリを再読み込みしてください。</p>'
        : '<form method="post"><button>ブラウザに追加する</button></form>'
      sendPage(response, title, content)
    },
    control: {
      install({ on = true }: { on?: boolean }) {
        isInstalled = on
      },
      refuse({ method = 'personal_sign', after = 0 }: { method?: string; after?: number }) {
        refusal = { method, after }
      },
      forge() {
        forges = true
      },
      // `splice(0)` empties the list as it reports it, so each call tells what was asked since the
      // last.
      state: async () => ({ address: (await ownKey()).address, asked: asked.splice(0) }),
    },
  }
}
