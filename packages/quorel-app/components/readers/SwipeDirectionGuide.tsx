import Backdrop, { type BackdropProps } from '@mui/material/Backdrop'
import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { MagazineDirection } from '#/api/enumerations/items'
import { useTranslator } from '#/i18n/useTranslator'

const hints = {
  right: { Arrow: Icons.Prev, text: 'horizontalSwipe' },
  left: { Arrow: Icons.Next, text: 'horizontalSwipe' },
  vertical: { Arrow: Icons.DownArrow, text: 'verticalSwipe' },
} as const

/** Tells which way the pages turn, and lets every touch through. */
export function SwipeDirectionGuide({
  direction,
  ...backdrop
}: BackdropProps & { direction: MagazineDirection }) {
  const { t } = useTranslator()
  const { Arrow, text } = hints[direction]
  return (
    <Backdrop
      {...backdrop}
      sx={{
        zIndex: 2000,
        alignItems: 'flex-start',
        pointerEvents: 'none',
        // A reader is wider than a page.
        background: 'rgba(0, 0, 0, 0.5)',
      }}
    >
      <Box
        sx={{
          display: 'grid',
          placeContent: 'center',
          justifyItems: 'center',
          width: 200,
          height: 200,
          // A phone held sideways has no 250 px to spare.
          mt: 'min(250px, 50dvh - 100px)',
          borderRadius: 3,
          bgcolor: 'background.default',
          color: 'grey.900',
          opacity: 0.6,
        }}
      >
        <Arrow sx={{ fontSize: 64, color: 'inherit' }} />
        <Typography sx={{ fontSize: 16, fontWeight: 600, color: 'inherit' }}>{t(text)}</Typography>
      </Box>
    </Backdrop>
  )
}
