import Box from '@mui/material/Box'
import Modal from '@mui/material/Modal'
import { alpha } from '@mui/material/styles'
import { Button } from 'quorel-ui'
import { getBrowserName, useDeviceInfo } from '#/components/device/deviceInfo'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { LoadingImage } from '#/components/lists/LoadingImage'
import { LoadingOverlay } from '#/components/overlays/LoadingOverlay'
import { useTranslator } from '#/i18n/useTranslator'
import { currentPlatform } from '#/shell/device/platform'
import { GachaAnimationCanvas } from './GachaAnimationCanvas'
import { GachaDrawVideoOverlay } from './GachaDrawVideoOverlay'
import { GachaSwipeGuide } from './GachaSwipeGuide'
import type { Roll } from './useRoll'

const column = {
  position: 'absolute',
  inset: 0,
  maxWidth: 600,
  mx: 'auto',
  overflow: 'hidden',
  outline: 'none',
} as const

/** Covers the screen from a roll's sending until its result is open. */
export function DrawStage({ roll }: { roll: Roll }) {
  const { deviceInfo } = useDeviceInfo()
  const { at, show } = roll.stage
  if (!show) return <LoadingOverlay open={at === 'rolling'} />

  const isSafari =
    [currentPlatform(), deviceInfo?.operatingSystem].includes('ios') || getBrowserName() === 'Safari'
  const isFilm = at === 'standby' || at === 'swipe' || at === 'video'
  return (
    <Modal open hideBackdrop onClose={() => roll.onSkip(show)} sx={{ bgcolor: 'background.default' }}>
      <Box tabIndex={-1} sx={{ ...column, display: 'grid', placeItems: 'center' }}>
        {/* Seen until the film has a frame to cover it, or the result its code. */}
        {(isFilm || at === 'result') && <LoadingImage />}
        {at === 'canvas' && (
          <GachaAnimationCanvas
            url={show.reward!}
            onEnded={() => roll.onEnded(show, 'canvas')}
            onError={(fault, error) => roll.onFailed(show, fault, error)}
          />
        )}
        {isFilm && show.standby && (
          <GachaDrawVideoOverlay
            url={show.standby}
            playing
            onEnded={() => roll.onEnded(show, 'standby')}
            onError={(error) => roll.onFailed(show, 'standby', error)}
          />
        )}
        {isFilm && (
          <GachaDrawVideoOverlay
            url={show.reward!}
            playing={at === 'video'}
            // Safari allows sound only after a gesture, such as the swipe.
            shouldMute={isSafari && !show.hasStandby}
            onEnded={() => roll.onEnded(show, 'video')}
            onError={(error) => roll.onFailed(show, 'video', error)}
          />
        )}
        {at === 'swipe' && <GachaSwipeGuide onPlay={() => roll.onEnded(show, 'swipe')} />}
        {at !== 'result' && <GachaAnimationSkipButton onSkip={() => roll.onSkip(show)} />}
      </Box>
    </Modal>
  )
}

function GachaAnimationSkipButton({ onSkip }: { onSkip: () => void }) {
  const { t } = useTranslator('gachaDetail')
  return (
    <Button
      variant="text"
      onClick={onSkip}
      sx={{
        position: 'absolute',
        right: 20,
        bottom: `calc(20px + ${safeAreaInsets.safeAreaBottom})`,
        width: 'auto',
        px: 5,
        color: 'text.hint',
        '&, &:hover': { bgcolor: ({ palette }) => alpha(palette.background.default, 0.9) },
      }}
    >
      {t('skip')}
    </Button>
  )
}
