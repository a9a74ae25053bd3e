import { readFileSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { accounts } from '../accounts.ts'
import { breakOff, type LocalService, type Print, readBody, readJson, sendJson } from '../service.ts'
import { createAccountActions, type Mail, Refusal, refreshTokens, refuse } from './accountActions.ts'
import { socialAccounts } from './socialAccounts.ts'

const read = (name: string) => readFileSync(new URL(name, import.meta.url), 'utf8')

function send(response: ServerResponse, type: string, body: string) {
  response.writeHead(200, { 'content-type': `${type}; charset=utf-8` })
  response.end(body)
}

export function identityService(print: Print): LocalService {
  const mails: Mail[] = []
  const resetCodes = new Map<string, string>()
  let nextRefusal: string | undefined
  let lost = { action: '', times: 0 }

  async function answer(request: IncomingMessage, url: URL) {
    if (nextRefusal) {
      const message = nextRefusal
      nextRefusal = undefined
      refuse(message)
    }
    if (url.pathname.endsWith('/token'))
      return refreshTokens(new URLSearchParams((await readBody(request)).toString()).get('refresh_token'))

    const actions = createAccountActions(resetCodes, ({ email, code }) => {
      const link = `http://${request.headers.host}/resetPassword?mode=resetPassword&oobCode=${code}`
      mails.push({ email, code, link })
      print(`Password reset for ${email}: ${link}`)
    })
    const action = actions[url.pathname.split('accounts:')[1] ?? ''] ?? refuse('OPERATION_NOT_ALLOWED')
    return action(await readJson(request))
  }

  return {
    // The client library fixes these paths, it takes only the host from its settings.
    paths: ['/identitytoolkit.googleapis.com', '/securetoken.googleapis.com', '/emulator/auth'],
    async handle(request, response) {
      const url = new URL(request.url ?? '/', 'http://local')
      if (url.pathname.endsWith('/frame.js')) return send(response, 'text/javascript', read('./frame.js'))
      if (url.pathname.endsWith('/handler')) {
        const people = socialAccounts[url.searchParams.get('providerId') as keyof typeof socialAccounts] ?? []
        const page = read('./signIn.html').replace('"PEOPLE"', JSON.stringify(people))
        return send(response, 'text/html', page)
      }
      try {
        const answered = await answer(request, url)
        const isLost = lost.times > 0 && (!lost.action || url.pathname.endsWith(`:${lost.action}`))
        if (!isLost) return sendJson(response, answered)
        // What follows is lost too, whatever it asks for.
        lost = { action: '', times: lost.times - 1 }
        breakOff(response)
      } catch (error) {
        if (!(error instanceof Refusal)) throw error
        sendJson(response, { error: { code: 400, message: error.message } }, 400)
      }
    },
    control: {
      mails: () => mails,
      refuseNext: ({ message }: { message: string }) => {
        nextRefusal = message
      },
      lose: ({ action, times = 1 }: { action: string; times?: number }) => {
        lost = { action, times }
      },
      setClaims: ({ uid, claims }: { uid: string; claims: Record<string, unknown> }) => {
        const account = accounts.get(uid)
        if (account) account.claims = claims
      },
    },
  }
}
