import { IconButton } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { ResourceFragment } from '#/api/fragments/common.generated'
import { PopupMenu } from '#/components/menus/PopupMenu'
import { AudioPlayButton } from '#/components/players/AudioPlayButton'
import { DrmPlayerContainer } from '#/components/players/drm/containers'
import { useDRMPlayer, useStart } from '#/components/players/drm/useDRMPlayer'
import { isProtectedResource } from '#/components/players/resources'
import { useKeptFocus } from '#/components/players/useKeptFocus'
import { usePlainAudio } from '#/components/players/usePlainAudio'
import { useTranslator } from '#/i18n/useTranslator'
import { reportError } from '#/shell/services/crashReporting'

type Sounds = Partial<Record<'audioResource' | 'voiceResource', ResourceFragment | null>>

/** One sound has a button of its own; the wallpaper's and the avatar's together share a menu. */
export function ProfileSoundControl({ audioResource, voiceResource }: Sounds) {
  if (audioResource && voiceResource)
    return <ProfileSoundPlayers wallpaper={audioResource} avatar={voiceResource} />
  const resource = audioResource ?? voiceResource
  return resource && <AudioPlayButton resource={resource} color="grey.600" />
}

function ProfileSoundPlayers({ wallpaper, avatar }: Record<'wallpaper' | 'avatar', ResourceFragment>) {
  return (
    <Sound resource={wallpaper}>
      {(background) => (
        <Sound resource={avatar}>
          {(voice) => <ProfileSoundMenu players={{ wallpaper: background, avatar: voice }} />}
        </Sound>
      )}
    </Sound>
  )
}

interface Player {
  playing: boolean
  play: () => void
  stop: () => void
}

interface SoundProps {
  resource: ResourceFragment
  /** A protected sound has no player before its code and the user's token are there. */
  children: (player: Player | null) => ReactNode
}

const Sound = (props: SoundProps) =>
  isProtectedResource(props.resource) ? <ProtectedSound {...props} /> : <PlainSound {...props} />

const PlainSound = ({ resource, children }: SoundProps) => children(usePlainAudio(resource.uri ?? ''))

function ProtectedSound({ resource, children }: SoundProps) {
  const protectedPlayer = useDRMPlayer({
    source: resource,
    onFailure: (error) => reportError(error, 'getDRMPlayer'),
  })
  const { ref, player, playback } = protectedPlayer
  const play = useStart(protectedPlayer)
  const stop = () => {
    playback.pause()
    playback.seek(0)
  }
  return (
    <>
      {children(player && { playing: playback.playing, play, stop })}
      <DrmPlayerContainer ref={ref} />
    </>
  )
}

function ProfileSoundMenu({ players }: { players: Record<'wallpaper' | 'avatar', Player | null> }) {
  const { t } = useTranslator('myProfile')
  const keepFocus = useKeptFocus()
  const entries = (['wallpaper', 'avatar'] as const).flatMap((name) => {
    const player = players[name]
    if (!player) return []
    return { label: t(name), selected: player.playing, onClick: player.playing ? player.stop : player.play }
  })
  const Opener = entries.some(({ selected }) => selected) ? IconButton.AudioOn : IconButton.AudioOff
  return (
    <PopupMenu multiple entries={entries}>
      {(opener) => (
        <Opener
          {...opener}
          ref={keepFocus}
          size="small"
          bgcolor="grey.50"
          color="grey.600"
          aria-label={t('player:sound')}
        />
      )}
    </PopupMenu>
  )
}
