import Box from '@mui/material/Box'
import { useEffect, useEffectEvent, useState } from 'react'
import { DrmPagePlayerContainer } from '#/components/players/drm/containers'
import { useDRMPlayer } from '#/components/players/drm/useDRMPlayer'
import { type Playback, usePlaybackPosition } from '#/components/players/playback'
import type { MediaResource } from '#/components/players/resources'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { readerColumn, readerLayer } from '../ReaderFrame'
import { CloseButton, MagazinePageControls } from './MagazinePageControls'
import { pageAt, pageCountOf, secondBefore, secondOfPage, secondsPerPage } from './pageSeconds'

const lastPageMilliseconds = 1200

type Props = { resource?: MediaResource | null; open: boolean; onClose: () => void }

/** A protected magazine. Drawn while closed, it gets ready out of sight. */
export default function DrmMagazineViewer({ resource, open, onClose }: Props) {
  const { t } = useTranslator()
  const { showError } = useMessage()
  const { ref, playback, playable, isWaiting, accessToken, isUnauthorized } = useDRMPlayer({
    source: resource ?? { dashUri: null, hlsUri: null },
    opts: { mutedAutoplay: 'all' },
    isMagazine: true,
  })
  const pages = useFilmPages(playback, open)

  const refuse = useEffectEvent(() => showError(t('drmAuthorizingError')))
  useEffect(() => {
    if (open && isUnauthorized) refuse()
  }, [open, isUnauthorized])

  return (
    <Box sx={{ ...readerLayer, bgcolor: 'background.default', visibility: open ? 'visible' : 'hidden' }}>
      <Box sx={{ ...readerColumn, position: 'relative', display: 'grid', alignItems: 'center', height: 1 }}>
        {accessToken && (
          <DrmPagePlayerContainer ref={ref} playable={playable} isWaiting={isWaiting} isMagazine />
        )}
        {open &&
          (playable ? (
            <MagazinePageControls {...pages} onClose={onClose} />
          ) : (
            <CloseButton onClose={onClose} />
          ))}
      </Box>
    </Box>
  )
}

function useFilmPages(playback: Playback, open: boolean) {
  const { duration, play, pause, seek } = playback
  const position = usePlaybackPosition(playback)
  const [isLastPage, setLastPage] = useState(false)
  const currentPage = pageAt(position, duration)
  const totalPage = pageCountOf(duration)

  const rest = (second: number) => {
    pause()
    setLastPage(false)
    seek(second)
  }

  // Phones fetch nothing before a start.
  useEffect(() => {
    if (!open) return
    play()
    pause()
    setLastPage(false)
    seek(secondOfPage(1))
  }, [open, play, pause, seek])

  useEffect(() => {
    if (!isLastPage) return
    const timer = setTimeout(pause, lastPageMilliseconds)
    return () => clearTimeout(timer)
  }, [isLastPage, pause])

  return {
    currentPage,
    totalPage,
    isLastPage,
    onNext() {
      if (!position || currentPage >= totalPage) return
      seek(position + secondsPerPage)
      if (currentPage !== totalPage - 1) return
      play()
      setLastPage(true)
    },
    onPrev: () => rest(secondBefore(position)),
    onJump: (page: number) => rest(secondOfPage(page, duration)),
  }
}
