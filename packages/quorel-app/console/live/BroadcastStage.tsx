import type { ReactNode } from 'react'
import { LiveBackdrop, LiveColumn, LiveStage, LiveVideo } from '#/components/live/LiveStage'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import type { ConsoleLiveSettingQuery } from './ConsoleLiveSetting/ConsoleLiveSetting.generated'

interface Props {
  title: string
  state: {
    artistId: string
    playingVideo: boolean
    artist?: Pick<NonNullable<ConsoleLiveSettingQuery['artist']>, 'avatar'> | null
  }
  children: ReactNode
}

/** The artist's own picture, or the avatar while the camera is off, under a screen's controls. */
export const BroadcastStage = ({ title, state, children }: Props) => (
  <ArtistThemeProvider artistId={state.artistId}>
    <LiveStage title={title}>
      <LiveVideo />
      {!state.playingVideo && <LiveBackdrop avatar={state.artist?.avatar?.uri} />}
      <LiveColumn>{children}</LiveColumn>
    </LiveStage>
  </ArtistThemeProvider>
)
