import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { keyframes } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { Button, type ButtonProps, EmphasizedNumber } from 'quorel-ui'
import { Panel } from 'quorel-ui/modals/Panel.tsx'
import { type ReactNode, useId, useRef, useState } from 'react'
import { StorageImage } from '#/components/media/StorageImage'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import type { Bonus } from './bonusDay'
import { bonusDisplay } from './bonusDisplay'

const background = `${runtimeConfig.commonStorageUrl}images/bonus/loginbonus_bg_anime.png`

const appear = (from: object) => ({
  '@media (prefers-reduced-motion: no-preference)': {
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

/** The frame of both bonuses: a banner and the present on a festive ground, over one button. */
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
          background: `#4b249c center / cover url(${JSON.stringify(background)})`,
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
      variant="h6"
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

export function BonusPresent({ bonus, times }: { bonus: Bonus; times: 'x' | '×' }) {
  const display = bonusDisplay(bonus)
  if (!display) return null
  return (
    <Stack spacing={2} sx={{ alignItems: 'center', pt: 2, ...appear({ transform: 'scale(0.4)' }) }}>
      <Box sx={{ width: 90, height: 80, filter: 'drop-shadow(0 0 12px rgba(255, 240, 180, 0.8))' }}>
        {display.icon}
      </Box>
      <EmphasizedNumber
        variant="h5"
        sx={{ minWidth: 64, px: 3, borderRadius: '16px', bgcolor: 'bonus.main', color: 'common.black' }}
      >
        {times}
        {display.count}
      </EmphasizedNumber>
    </Stack>
  )
}

/** Busy while its action runs. */
export function BonusButton({ onPress, ...props }: ButtonProps & { onPress: () => unknown }) {
  const running = useRef(false)
  const [busy, setBusy] = useState(false)

  async function press() {
    // The second of two quick taps comes before the button is drawn busy.
    if (running.current) return
    running.current = true
    setBusy(true)
    await onPress()
    running.current = false
    setBusy(false)
  }

  return <Button size="large" fullWidth loading={busy} onClick={press} {...props} />
}
