import { isFirstFrame } from './firstFrame'
import { isSafari } from './isSafari'

declare global {
  interface Window {
    /** What `index.html` has asked for; false once it is known not to have come. */
    earlyFiles?: Record<string, Promise<boolean>>
  }
}

/** A file of a unit of code didn't come. Without a status, nothing has answered. */
export class ChunkLoadError extends Error {
  override name = 'ChunkLoadError'
  constructor(
    file: string,
    readonly status?: number,
  ) {
    super(`Failed to fetch ${file}`)
  }
}

// The last is Safari's word where a host sends its page for a file that it lacks.
const lostUnit = /dynamically imported module|module script|MIME type/i

/** A lost unit is a plain error; the recovery and the crash reports know its name. */
export function toChunkLoadError(error: unknown): unknown {
  if (!(error instanceof Error) || !lostUnit.test(error.message)) return error
  return Object.assign(new Error(error.message, { cause: error }), { name: 'ChunkLoadError' })
}

const nextTry = 500

/** Brings a file into the browser's cache. The second try goes past what the browser has kept. */
async function fetchFile(href: string, cache?: 'reload'): Promise<void> {
  // The line may break off in the midst of it.
  const answer = await fetch(href, { cache })
    .then((answer) => answer.blob().then(() => answer))
    .catch(() => null)
  // Many a host sends its page for a file that it lacks.
  const isPage = answer?.ok && answer.headers.get('content-type')?.includes('text/html')
  if (answer?.ok && !isPage) return
  if (cache || answer?.status === 404) throw new ChunkLoadError(href, isPage ? 404 : answer?.status)
  if (!isPage) await new Promise((resolve) => setTimeout(resolve, nextTry))
  return fetchFile(href, 'reload')
}

const files = new Map<string, Promise<unknown>>()
const isInDocument = (href: string) => [...document.scripts].some(({ src }) => src === href)

/** Does something with a file once, unless it fails. */
function once(href: string, load: (href: string) => Promise<unknown>) {
  const loading = files.get(href) ?? (isInDocument(href) ? Promise.resolve() : load(href))
  files.set(href, loading)
  loading.catch(() => files.delete(href))
  return loading
}

const linkTo = (link: Partial<HTMLLinkElement>) =>
  document.head.appendChild(Object.assign(document.createElement('link'), link))

const loadStyle = (href: string) =>
  new Promise((resolve, reject) => {
    const link = linkTo({
      rel: 'stylesheet',
      href,
      onload: resolve,
      onerror() {
        link.remove()
        fetchFile(href).then(() => reject(new ChunkLoadError(href)), reject)
      },
    })
  })

/** Lets the browser ask for a module, and compile it. Whether it came. */
const hintAt = (href: string) =>
  new Promise<boolean>((resolve) => {
    const [onload, onerror] = [() => resolve(true), () => resolve(false)]
    linkTo({ rel: 'modulepreload', href, crossOrigin: '', onload, onerror })
  })

/**
 * In most browsers a module that has failed once fails for the whole visit, whoever asks for it. Chromium tries again
 * from 156 on, and is spared the fetching.
 */
const triesAgain = () => Number(/Chrom(?:e|ium)\/(\d+)/.exec(navigator.userAgent)?.[1]) >= 156

async function bringScript(href: string, isFirstPage: boolean) {
  if (await window.earlyFiles?.[href]) return
  if (isSafari() || !(isFirstPage || triesAgain())) await fetchFile(href)
  // In Safari a link that has failed does so even after a reload.
  if (!isSafari()) void hintAt(href)
}

/**
 * Every `import()` of a release goes through this. `names` are all files that the unit needs, but for its caller's: they
 * are asked for together, not one after the other as they are found.
 */
export async function loadUnit<Unit>(load: () => Promise<Unit>, names: string[] = []) {
  const hrefs = names.map((name) => new URL(`/${name}`, location.href).href)
  const styles = hrefs.filter((href) => href.endsWith('.css'))
  const scripts = hrefs.filter((href) => !styles.includes(href))
  // Until it is shown, a reload takes nothing from anybody. Texts, for one, would be missed for the whole visit.
  const isFirstPage = isFirstFrame() && names.some((name) => name.includes('Page.'))
  await Promise.all([
    ...scripts.map((href) => once(href, (file) => bringScript(file, isFirstPage))),
    ...styles.map((href) => once(href, loadStyle)),
  ])
  try {
    return await load()
  } catch (error) {
    if (toChunkLoadError(error) === error) throw error
    // No browser says which file is missing, nor why.
    for (const href of scripts) files.delete(href)
    await Promise.all(scripts.map((href) => once(href, (file) => fetchFile(file))))
    // What has failed for good leads to a reload.
    return load()
  }
}
