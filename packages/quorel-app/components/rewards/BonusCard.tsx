import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { keyframes } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { EmphasizedNumber, Icons } from 'quorel-ui'
import { Panel } from 'quorel-ui/modals/Panel.tsx'
import { type ReactNode, useId } from 'react'
import { StorageImage } from '#/components/media/StorageImage'
import { runtimeConfig } from '#/shell/config/runtimeConfig'

const background = `${runtimeConfig.commonStorageUrl}images/bonus/loginbonus_bg_anime.png`

const moving = '@media (prefers-reduced-motion: no-preference)'

const appear = (from: object) => ({
  [moving]: {
    animation: `${keyframes({ from: { opacity: 0, ...from } })} 600ms cubic-bezier(0.2, 1.4, 0.4, 1)`,
  },
})

interface Props {
  title: string
  width: number
  onClose?: () => void
  button: ReactNode
  children: ReactNode
}

/** The frame of bonuses and rewards: a banner and the present on a festive ground, over one button. */
export function BonusCard({ title, width, onClose, button, children }: Props) {
  const titleId = useId()
  return (
    <Panel open onClose={onClose} labelledBy={titleId} panelSx={{ width }}>
      <Stack
        spacing={3}
        sx={{
          alignItems: 'center',
          minHeight: 224,
          px: 3,
          py: 4,
          // The colour keeps the white texts legible until the picture is there.
          background: '#4b249c center / cover',
          [moving]: { backgroundImage: `url(${JSON.stringify(background)})` },
          color: 'common.white',
          textAlign: 'center',
        }}
      >
        <BonusTitleBanner id={titleId} title={title} />
        {children}
      </Stack>
      <Box sx={{ p: 5 }}>{button}</Box>
    </Panel>
  )
}

const BonusTitleBanner = ({ id, title }: { id: string; title: string }) => (
  <Box sx={{ position: 'relative', width: 1, height: 46, ...appear({}) }}>
    <StorageImage
      target="common"
      src="images/bonus/loginbonus_title_bg.svg"
      alt=""
      width="100%"
      height="100%"
    />
    <Typography
      id={id}
      variant="h5"
      component="h2"
      color="inherit"
      sx={{ position: 'absolute', inset: '0 0 5px', display: 'grid', placeItems: 'center' }}
    >
      {title}
    </Typography>
  </Box>
)

export const BonusText = ({ children }: { children: string }) => (
  <Typography
    variant="subtitle2"
    component="p"
    color="inherit"
    sx={{ whiteSpace: 'pre-line', textWrap: 'balance', textShadow: '0 1px 3px rgba(0, 0, 0, 0.6)' }}
  >
    {children}
  </Typography>
)

interface PresentProps {
  picture: ReactNode
  amount: string
  /** Of the pill with the amount. */
  colors?: { bgcolor: string; color: string }
}

export const Present = ({
  picture,
  amount,
  colors = { bgcolor: 'bonus.main', color: 'common.black' },
}: PresentProps) => (
  <Stack spacing={2} sx={{ alignItems: 'center', pt: 2, ...appear({ transform: 'scale(0.4)' }) }}>
    <Box sx={{ display: 'flex', filter: 'drop-shadow(0 0 12px rgba(255, 240, 180, 0.8))' }}>{picture}</Box>
    <EmphasizedNumber variant="h5" sx={{ minWidth: 64, px: 3, borderRadius: 4, ...colors }}>
      {amount}
    </EmphasizedNumber>
  </Stack>
)

/** Points as a present. It fills the box that it is put in. */
export const GoldCoin = () => (
  <Icons.Point
    sx={{
      display: 'block',
      width: 1,
      height: 1,
      color: '#f5b400',
      // The letter is cut out of the coin.
      background: 'radial-gradient(circle closest-side, #fff 70%, transparent 70%)',
    }}
  />
)
