import { useEffect, useState } from 'react'

interface Settings {
  isReady: boolean
  startsWithControls?: boolean
  guideMilliseconds?: number
}

/** What lies over the pages: the guide at first, then the bars, with or without the page number. */
export function useReaderControls({ isReady, startsWithControls, guideMilliseconds }: Settings) {
  const [controls, setControls] = useState<'none' | 'bars' | 'numbered'>(startsWithControls ? 'bars' : 'none')
  const [isGuiding, setGuiding] = useState(true)

  useEffect(() => {
    if (!isReady || !guideMilliseconds) return
    const timer = setTimeout(setGuiding, guideMilliseconds, false)
    return () => clearTimeout(timer)
  }, [isReady, guideMilliseconds])

  // A keyboard has no tap that would bring the close button back.
  useEffect(() => {
    const reveal = ({ key }: KeyboardEvent) =>
      key === 'Tab' && setControls((shown) => (shown === 'none' ? 'bars' : shown))
    addEventListener('keydown', reveal)
    return () => removeEventListener('keydown', reveal)
  }, [])

  const hideGuide = () => setGuiding(false)
  const show = (next: typeof controls) => {
    hideGuide()
    setControls(next)
  }
  return {
    hasGuide: isReady && isGuiding,
    hasBars: isGuiding || controls !== 'none',
    hasNumber: controls === 'numbered',
    hideGuide,
    toggle: () => show(controls === 'none' ? 'numbered' : 'none'),
    showNumber: () => show('numbered'),
    hide: () => show('none'),
  }
}
