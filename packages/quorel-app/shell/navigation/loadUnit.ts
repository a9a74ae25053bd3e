import { isSafari } from './isSafari'

declare global {
  interface Window {
    /** What `index.html` has asked for in Safari, and whether it came. */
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

/** Brings a file into the browser's cache. */
async function fetchFile(href: string, mayFail = true): Promise<void> {
  if (mayFail && (await window.earlyFiles?.[href])) return
  const answer = await fetch(href).catch(() => null)
  if (answer?.ok) return void (await answer.blob())
  if (!mayFail || answer?.status === 404) throw new ChunkLoadError(href, answer?.status)
  await new Promise((resolve) => setTimeout(resolve, nextTry))
  return fetchFile(href, false)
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

const hintAt = async (href: string) => void linkTo({ rel: 'modulepreload', href, crossOrigin: '' })

/**
 * Every `import()` of a release goes through this. `names` are the files that the unit needs: they are asked for
 * together, not one after the other as they are found.
 */
export async function loadUnit<Unit>(load: () => Promise<Unit>, names: string[] = []) {
  const hrefs = names.map((name) => new URL(`/${name}`, location.href).href)
  const styles = hrefs.filter((href) => href.endsWith('.css'))
  const scripts = hrefs.filter((href) => !styles.includes(href))
  const fetchScripts = () => Promise.all(scripts.map((href) => once(href, fetchFile)))
  // Asked for by a link, a file that has failed once fails for the whole visit in Safari, also after a reload.
  const asking = isSafari() ? fetchScripts() : scripts.map((href) => once(href, hintAt))
  await Promise.all([asking, ...styles.map((href) => once(href, loadStyle))])
  try {
    return await load()
  } catch (error) {
    if (toChunkLoadError(error) === error) throw error
    // No browser says which file is missing, nor why.
    for (const href of scripts) files.delete(href)
    await fetchScripts()
    return load()
  }
}
