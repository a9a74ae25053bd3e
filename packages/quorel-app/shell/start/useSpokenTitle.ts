import { useEffect } from 'react'

let spoken: string | undefined
let voice: HTMLElement | undefined

/** Out of sight, and in a tree of its own, so that the page holds its title once. */
function createVoice() {
  const host = document.createElement('div')
  host.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)'
  voice = document.createElement('p')
  voice.setAttribute('role', 'status')
  host.attachShadow({ mode: 'closed' }).append(voice)
  document.body.append(host)
  return voice
}

/** Tells a screen reader of each new page by its title, as the browser does for the first one. */
export function useSpokenTitle(page: string | undefined) {
  useEffect(() => {
    if (!page || page === spoken) return
    const isFirst = !spoken
    spoken = page
    if (isFirst) return
    const region = voice ?? createVoice()
    region.textContent = ''
    let timer: ReturnType<typeof setTimeout>
    const speak = () => {
      titles.disconnect()
      region.textContent = document.title
    }
    // A title is often complete only with the page's data.
    const wait = () => {
      clearTimeout(timer)
      timer = setTimeout(speak, 500)
    }
    const titles = new MutationObserver(wait)
    titles.observe(document.querySelector('title')!, { childList: true })
    wait()
    return () => {
      clearTimeout(timer)
      titles.disconnect()
    }
  }, [page])
}
