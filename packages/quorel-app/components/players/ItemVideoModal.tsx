import Box from '@mui/material/Box'
import { Fade, IconButton } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { HeldItem } from '#/components/items/itemRecords'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import { useTranslator } from '#/i18n/useTranslator'
import { VideoControls } from './controls'
import { DrmPlayerContainer } from './drm/containers'
import { usePreparedDrmPlayer } from './drm/useDRMPlayer'
import { PlayerLoading } from './PlayerLoading'
import type { Playback } from './playback'
import { isProtectedResource, type MediaResource } from './resources'
import { useAudioPlayer } from './useAudioPlayer'

interface ItemVideoModalProps {
  item?: Pick<HeldItem, 'resource'> | null
  open: boolean
  onClose: () => void
}

/** Plays while it is open. A protected film is made ready ahead and goes on where it was left; a plain one starts anew. */
export function ItemVideoModal({ item, open, onClose }: ItemVideoModalProps) {
  const resource = item?.resource
  if (!resource) return null
  const isProtected = isProtectedResource(resource)
  const Player = isProtected ? DrmVideoPlayer : PlainVideoPlayer
  return (
    <FullScreenPageModal open={open} onClose={onClose} keepMounted={isProtected}>
      <Box sx={{ height: 1, bgcolor: 'black' }}>
        <Fade in={open} sx={{ position: 'relative', height: 1 }}>
          <Player resource={resource} autoplay={open} onClose={onClose} />
        </Fade>
      </Box>
    </FullScreenPageModal>
  )
}

type PlayerProps = { resource: MediaResource; autoplay: boolean; onClose: () => void }

function DrmVideoPlayer({ resource, autoplay, onClose }: PlayerProps) {
  const { player, playback, ref, isWaiting } = usePreparedDrmPlayer(resource, autoplay)
  return (
    <VideoScreen playback={player && playback} onClose={onClose}>
      <DrmPlayerContainer ref={ref} type="video" />
      {isWaiting && <PlayerLoading />}
    </VideoScreen>
  )
}

function PlainVideoPlayer({ resource, autoplay, onClose }: PlayerProps) {
  const { playback, mediaProps } = useAudioPlayer(resource.uri ?? '', { autoplay })
  return (
    <VideoScreen playback={playback} onClose={onClose}>
      {/* Without a poster Android's web view draws a play button of its own. */}
      <video
        {...mediaProps}
        playsInline
        poster="noposter"
        style={{ display: 'block', width: '100%', height: '100%' }}
      />
    </VideoScreen>
  )
}

type ScreenProps = { playback: Playback | null; onClose: () => void; children: ReactNode }

function VideoScreen({ playback, onClose, children }: ScreenProps) {
  const { t } = useTranslator('frame')
  return (
    <>
      {children}
      <IconButton.Close
        aria-label={t('close')}
        bgcolor="grey.50"
        onClick={onClose}
        sx={{ position: 'absolute', top: `calc(8px + ${safeAreaInsets.safeAreaTop})`, right: 8 }}
      />
      {playback && <VideoControls playback={playback} />}
    </>
  )
}
