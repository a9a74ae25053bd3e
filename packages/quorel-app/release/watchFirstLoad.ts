export type FirstLoadWatch = {
  languageKey: string
  /** By the stored language: why nothing comes. */
  texts: Record<'ja-JP' | 'en-US', string>
}

/**
 * Runs in `index.html`, as `headStart` does: when the scripts don't come, nothing else can say so, or ask for them
 * again.
 */
export function watchFirstLoad({ languageKey, texts }: FirstLoadWatch) {
  const patience = 8000
  const longestPause = 30_000
  const isWaiting = () => !!document.getElementById('first-frame')
  let isCut = false
  const hasStarted = () => !isCut && !!document.getElementById('root')?.childElementCount

  function tell() {
    const frame = document.getElementById('first-frame')
    if (!frame || frame.querySelector('p')) return
    let language: string | null = null
    try {
      language = localStorage.getItem(languageKey)
    } catch {
      // A browser may refuse its storage.
    }
    const line = document.createElement('p')
    line.textContent = texts[language === 'en-US' ? 'en-US' : 'ja-JP']
    frame.removeAttribute('aria-hidden')
    frame.append(line)
  }

  // A module that has failed stays so for the life of its document.
  async function loadAnew() {
    if (!isWaiting() || hasStarted()) return
    try {
      const { status } = await fetch(location.href, { method: 'HEAD', cache: 'no-store' })
      // A host that is busy would put its own error page here, which asks for nothing more.
      if (status < 500 && isWaiting()) location.reload()
    } catch {
      // The next event or pause tries again.
    }
  }

  // A line that is only slow needs no explanation yet.
  function tellOfDeadLine() {
    if (!isWaiting()) return
    const signal = AbortSignal.timeout(patience / 2)
    fetch(location.href, { method: 'HEAD', cache: 'no-store', signal }).catch(tell)
  }

  setTimeout(tellOfDeadLine, patience)
  setTimeout(tell, longestPause)
  addEventListener('online', loadAnew)
  // Safari may bring back a page that was left as it loaded, but nothing that was on its way then.
  addEventListener('pageshow', ({ persisted }) => {
    if (!persisted || !isWaiting()) return
    isCut = true
    void loadAnew()
    setInterval(loadAnew, patience / 2)
  })
  addEventListener(
    'error',
    ({ target }) => {
      if (!(target instanceof HTMLScriptElement) || hasStarted()) return
      tell()
      // The browser may have kept a page that the host has sent for it.
      fetch(target.src, { cache: 'reload' })
        .then((answer) => answer.blob())
        .catch(() => {})
      const [entry] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
      // What is still missing after a reload may be missing for long.
      setInterval(loadAnew, entry?.type === 'reload' ? longestPause : patience / 2)
    },
    { capture: true },
  )
}
