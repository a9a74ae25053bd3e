import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'

type MediaPlayback = {
  /** The one audio address or video id that may play, in the whole application. */
  playingResource: string | false
  playResource: (resource?: string) => void
  pauseResource: () => void
}

const context = createContext<Partial<MediaPlayback>>({})

export const useMediaPlayback = () => useContext(context)

export function MediaPlaybackProvider({ children }: { children: ReactNode }) {
  const [playingResource, setPlaying] = useState<string | false>(false)
  const value = useMemo(
    () => ({
      playingResource,
      playResource: (resource?: string) => setPlaying(resource || false),
      pauseResource: () => setPlaying(false),
    }),
    [playingResource],
  )
  return <context.Provider value={value}>{children}</context.Provider>
}
