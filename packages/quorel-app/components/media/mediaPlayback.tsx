import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'

type MediaPlayback = {
  /** The key of the one plain sound, film or embedded video that may play, in the whole application. */
  playingResource: string | false
  playResource: (resource?: string) => void
  /** Does nothing while another one plays. */
  pauseResource: (resource: string) => void
}

const context = createContext<Partial<MediaPlayback>>({})

export const useMediaPlayback = () => useContext(context)

export function MediaPlaybackProvider({ children }: { children: ReactNode }) {
  const [playingResource, setPlaying] = useState<string | false>(false)
  const value = useMemo(
    () => ({
      playingResource,
      playResource: (resource?: string) => setPlaying(resource || false),
      pauseResource: (resource: string) => setPlaying((playing) => playing !== resource && playing),
    }),
    [playingResource],
  )
  return <context.Provider value={value}>{children}</context.Provider>
}
