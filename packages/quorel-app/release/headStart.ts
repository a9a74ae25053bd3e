import type { EarlyQuery } from '../shell/data/earlyQuery.ts'
import type { isSafari } from '../shell/navigation/isSafari.ts'
import type {} from '../shell/navigation/loadUnit.ts'
import type { StoredUser, usableToken } from '../shell/session/user.ts'
import type { ThemeFile } from '../shell/theme/storedThemes.ts'

export type FirstRequest = { operationName: string; variables: object; query: string }

/** What a page asks for first. */
export type FirstQuery = {
  signed: FirstRequest
  guest: FirstRequest
  /** Where the answer has the largest picture of the first screen. */
  picture: string[]
  /** By this a stored copy of the data shows that it holds the page already. */
  storedField: string
}

export type HeadStart = {
  /** The artist of a tenant with only one. */
  artistId?: string
  signInMarkKey: string
  storedUserKey: string
  storedDataKey: string
  /** By the pattern of a path, the files of its page; the first match counts. */
  pageFiles: [pattern: string, files: string[]][]
  identityFiles: string[]
  queries: [pattern: string, query: FirstQuery][]
  /** On the web its visitors see the sign-in alone. */
  isForPhones: boolean
  /** How the service is asked. */
  service: { address: string; headers: Record<string, string>; artistPlaceholder: string }
}

/** Runs in the head of `index.html`, before anything else. What it doesn't get, the application asks for again. */
export const fetchTheme = (address: string): Promise<ThemeFile | undefined> =>
  fetch(address)
    .then((answer) => (answer.ok ? answer.json() : undefined))
    .catch(() => undefined)

/**
 * Runs in `index.html` while the first load is on its way, and asks for what that would ask for next. It goes
 * there as text, so it can use nothing from outside itself.
 */
export function headStart(given: HeadStart, toUsableToken: typeof usableToken, isInSafari: typeof isSafari) {
  const { pageFiles, identityFiles, queries, service } = given
  const { pathname } = location
  const artistId = given.artistId || (/^\/artists\/([^/]+)/.exec(pathname)?.[1] ?? '')
  window.earlyThemeFile = window.earlyThemeFile?.then((file) => {
    const artist = file?.artists?.[artistId]
    const style = document.getElementById('first-frame')?.style
    for (const palette of [file?.palette, artist?.palette]) {
      const { main } = (palette?.primary ?? {}) as { main?: string }
      if (style && palette?.background?.default) style.background = palette.background.default
      if (style && main) style.color = main
    }
    return file
  })

  let isSomebody = false
  let user: StoredUser | null = null
  /** Null for a visitor; without one at hand nothing is asked in anybody's name. */
  let token: string | null | undefined
  let storedData = ''
  try {
    storedData = localStorage.getItem(given.storedDataKey) ?? ''
    user = JSON.parse(localStorage.getItem(given.storedUserKey) ?? 'null')
    isSomebody = !!user || localStorage.getItem(given.signInMarkKey) === 'somebody'
    token = user ? toUsableToken(user.stsTokenManager) : isSomebody ? undefined : null
  } catch {
    // A browser may refuse its storage.
  }
  const path = pathname === '/' ? (isSomebody ? '/home' : '/top') : pathname
  const find = <Value>(list: [pattern: string, value: Value][]) =>
    list.find(([pattern]) => RegExp(pattern).test(path))?.[1]
  const files = [...(isSomebody && !user ? identityFiles : []), ...(find(pageFiles) ?? [])]
  // See `loadUnit`.
  const fetchFile = async (href: string) => {
    const answer = await fetch(href).catch(() => null)
    return !!answer?.ok && !!(await answer.blob().catch(() => null))
  }
  // The quickest way, and `import()` joins it. A page that fails so has nothing yet that a reload could take.
  const hintAt = async (href: string) => {
    document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }))
    return true
  }
  const bring = isInSafari() ? fetchFile : hintAt
  window.earlyFiles = Object.fromEntries(
    files.map((href) => [new URL(href, location.href).href, bring(href)]),
  )

  function ask({ operationName, variables, query }: FirstRequest, picture: string[], token: string | null) {
    const askedAt = Date.now()
    const answer = fetch(service.address, {
      method: 'POST',
      headers: { ...service.headers, ...(token && { authorization: `Bearer ${token}` }) },
      body: JSON.stringify({ operationName, variables, query }),
    })
      .then(async (response) => {
        const answer = await response.json()
        if (!response.ok || !answer.data || answer.errors) return
        const src = picture.reduce((from, name) => from?.[name], answer.data)
        if (src) early.picture = Object.assign(new Image(), { fetchPriority: 'high', src })
        early.times = [Date.parse(response.headers.get('date') ?? ''), askedAt, Date.now()]
        early.arrived = answer
        return answer
      })
      .catch(() => undefined)
    const early: EarlyQuery = { operationName, variables: JSON.stringify(variables), token, answer }
    window.earlyQuery = early
  }

  const hasPages = user || !given.isForPhones || 'Capacitor' in window
  const first = hasPages && find(queries)
  const forArtist = (text: string) => text.replaceAll(service.artistPlaceholder, () => artistId)
  // What is stored is shown at once, and asked for anew behind that.
  if (first && token !== undefined && !storedData.includes(forArtist(first.storedField))) {
    const { variables, ...request } = user && !user.isAnonymous ? first.signed : first.guest
    ask({ ...request, variables: JSON.parse(forArtist(JSON.stringify(variables))) }, first.picture, token)
  }
}
