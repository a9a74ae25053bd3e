import type { ThemeFile } from '../shell/theme/storedThemes.ts'

export type HeadStart = {
  themeAddress: string
  /** The artist of a tenant with only one. */
  artistId?: string
  signInMarkKey: string
  /** By the pattern of a path, the files of its page; the first match counts. */
  pageFiles: [pattern: string, files: string[]][]
  identityFiles: string[]
}

/**
 * Runs in `index.html` while the first load is on its way, and asks for what that would ask for next. It goes
 * there as text, so it can use nothing from outside itself.
 */
export function headStart({ themeAddress, artistId, signInMarkKey, pageFiles, identityFiles }: HeadStart) {
  const { pathname } = location
  window.earlyThemeFile = fetch(themeAddress)
    .then((answer) => (answer.ok ? answer.json() : {}))
    .catch(() => ({}))
    .then((file: ThemeFile) => {
      const artist = file?.artists?.[artistId || (/^\/artists\/([^/]+)/.exec(pathname)?.[1] ?? '')]
      const style = document.getElementById('first-frame')?.style
      for (const palette of [file?.palette, artist?.palette]) {
        const { main } = (palette?.primary ?? {}) as { main?: string }
        if (style && palette?.background?.default) style.background = palette.background.default
        if (style && main) style.color = main
      }
      return file
    })

  let isSomebody = false
  try {
    isSomebody = localStorage.getItem(signInMarkKey) === 'somebody'
  } catch {
    // A browser may refuse its storage.
  }
  const path = pathname === '/' ? (isSomebody ? '/home' : '/top') : pathname
  const [, files = []] = pageFiles.find(([pattern]) => RegExp(pattern).test(path)) ?? []
  for (const href of [...(isSomebody ? identityFiles : []), ...files])
    document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }))
}
