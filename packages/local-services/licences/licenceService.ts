import { readToken } from '../accounts.ts'
import type { LocalService } from '../service.ts'

/** The platform's functions that license protected media. Nothing is encrypted here, so a licence holds no key. */
export function licenceService(): LocalService {
  let refusals = 0

  function statusOf(path: string, authorization?: string) {
    if (path === '/local/functions/drm/certs') return 200
    if (!/^\/local\/functions\/drm\/(widevine|playready|fairplay)$/.test(path)) return 404
    if (!readToken(authorization)) return 401
    if (!refusals) return 200
    refusals -= 1
    return 403
  }

  return {
    handle({ url = '', headers }, response) {
      const status = statusOf(url.split('?')[0]!, headers.authorization)
      response.writeHead(status, { 'content-type': 'application/octet-stream' })
      response.end(status === 200 ? 'local' : undefined)
    },
    control: {
      refuseLicence({ times = 1 }: { times?: number }) {
        refusals = times
      },
    },
  }
}
