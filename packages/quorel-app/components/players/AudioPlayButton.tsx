import { IconButton } from 'quorel-ui'
import type { ResourceFragment } from '#/api/fragments/common.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { DrmPlayerContainer } from './drm/containers'
import { usePreparedDrmPlayer, useStart } from './drm/useDRMPlayer'
import { isProtectedResource, type MediaResource } from './resources'
import { useKeptFocus } from './useKeptFocus'
import { usePlainAudio } from './usePlainAudio'

type Colors = { bgcolor?: string; color?: string }

/** Switches a voice or a background sound on and off, beside whatever else plays. */
export const AudioPlayButton = ({ resource, ...colors }: Colors & { resource: ResourceFragment }) =>
  isProtectedResource(resource) ? (
    <DrmAudioPlayButton resource={resource} {...colors} />
  ) : (
    <PlainAudioPlayButton uri={resource.smallUri ?? ''} {...colors} />
  )

function DrmAudioPlayButton({ resource, ...colors }: Colors & { resource: MediaResource }) {
  const prepared = usePreparedDrmPlayer(resource)
  const { player, playback, ref } = prepared
  const { playing, pause } = playback
  const start = useStart(prepared)
  return (
    <>
      <DrmPlayerContainer ref={ref} />
      {player && <AudioToggleButton playing={playing} onClickPlay={start} onClickPause={pause} {...colors} />}
    </>
  )
}

function PlainAudioPlayButton({ uri, ...colors }: Colors & { uri: string }) {
  const { playing, play, pause } = usePlainAudio(uri)
  return <AudioToggleButton playing={playing} onClickPlay={play} onClickPause={pause} {...colors} />
}

type ToggleProps = Colors & { playing: boolean; onClickPlay: () => void; onClickPause: () => void }

function AudioToggleButton({ playing, onClickPlay, onClickPause, bgcolor = 'grey.50', color }: ToggleProps) {
  const { t } = useTranslator('player')
  const keepFocus = useKeptFocus()
  const Toggle = playing ? IconButton.AudioOn : IconButton.AudioOff
  return (
    <Toggle
      ref={keepFocus}
      size="small"
      aria-label={t(playing ? 'soundOff' : 'soundOn')}
      onClick={playing ? onClickPause : onClickPlay}
      bgcolor={bgcolor}
      color={color}
    />
  )
}
