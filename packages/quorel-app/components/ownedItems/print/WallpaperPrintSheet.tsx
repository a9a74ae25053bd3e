import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Fade, Icons } from 'quorel-ui'
import { SlideDots } from '#/components/media/SlideDots'
import { SnapRow, useSnapRow } from '#/components/media/SnapRow'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { useTranslator } from '#/i18n/useTranslator'
import type { OwnedBodyProps } from '../ownedBodyProps'
import { WallpaperPrintQrCard } from './WallpaperPrintQrCard'

type PrintProps = Pick<OwnedBodyProps, 'portfolio' | 'QRCodePrinting' | 'onGenerateWallpaperPrintQrcode'>

const breakpoints = [0, 0.95]

/** The codes with which a convenience store prints a wallpaper, one for each copy. */
export function WallpaperPrintSheet({
  open,
  onClose,
  ...print
}: PrintProps & { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('ownedItemDetail')
  return (
    <BottomSheetModal open={open} onClose={onClose} breakpoints={breakpoints}>
      <ModalHeader title={t('printingContent')} onClose={onClose} />
      <Fade in>
        <Stack spacing={3} sx={{ p: 5 }}>
          <Stack direction="row" sx={{ gap: 1, alignItems: 'center', justifyContent: 'flex-end' }}>
            <Typography variant="caption" color="textSecondary">
              {t('printMethod')}
            </Typography>
            <Icons.Help fontSize="xSmall" />
          </Stack>
          <Stack direction="row" sx={{ gap: 2, alignItems: 'center' }}>
            <Icons.OwnedItems fontSize="small" />
            <Typography variant="h6" component="h3">
              {t('numberOfSheet', { sheet: print.portfolio?.serials?.length ?? 0 })}
            </Typography>
          </Stack>
        </Stack>
        <WallpaperPrintQrCarousel {...print} />
      </Fade>
    </BottomSheetModal>
  )
}

const cardWidth = 315
const gap = 20

function WallpaperPrintQrCarousel({ portfolio, QRCodePrinting, onGenerateWallpaperPrintQrcode }: PrintProps) {
  const { t } = useTranslator('player')
  const { index, go, row } = useSnapRow()
  const serials = portfolio?.serials?.filter((serial) => !!serial) ?? []
  return (
    <>
      <SnapRow {...row} sx={{ px: `max(0px, 50% - ${(cardWidth + gap) / 2}px)` }}>
        {serials.map((serial) => (
          <Box key={serial.serialId} sx={{ display: 'grid', px: `${gap / 2}px`, boxSizing: 'border-box' }}>
            <WallpaperPrintQrCard
              loading={QRCodePrinting}
              item={portfolio?.item}
              serial={serial}
              onGenerateWallpaperPrintQrcode={onGenerateWallpaperPrintQrcode}
            />
          </Box>
        ))}
      </SnapRow>
      {serials.length > 1 && (
        <SlideDots
          count={serials.length}
          index={index}
          links={{
            labelOf: (place) => t('copy', { number: place + 1 }),
            onClick: (place) => go(place - index),
          }}
          sx={{ px: 5, py: 3 }}
        />
      )}
    </>
  )
}
