import Stack from '@mui/material/Stack'
import { Button, type ButtonProps } from 'quorel-ui'
import { useLoginGate } from '#/components/login/loginGate'
import { useTranslator } from '#/i18n/useTranslator'
import { GachaTicketCountBadge, PointCountBadge } from '../countBadges'
import { type DrawCount, hasStockFor, isPointOnly, priceOf } from '../draw/drawRules'
import type { Gacha } from './useGachaDraw'

export const drawButtonHeight = 72

interface Props {
  gacha: Gacha
  ticketSrc?: string | null
  disabled: boolean
  onClickTrigger: (count: DrawCount) => void
}

export function GachaDrawButtons({ gacha, ticketSrc, disabled, onClickTrigger }: Props) {
  const { t } = useTranslator('gachaDetail')
  const { handleLoginModal } = useLoginGate()
  return (
    <Stack id="gacha-draw-area" direction="row" spacing={3}>
      {gacha.isSoldOut ? (
        <GachaDrawButton disabled>{t('soldOutBtn')}</GachaDrawButton>
      ) : (
        ([1, 10] as const).map((count) => (
          <GachaDrawButton
            key={count}
            disabled={disabled || !hasStockFor(gacha, count)}
            onClick={handleLoginModal(() => onClickTrigger(count))}
          >
            {t('pullAround', { number: count })}
            {isPointOnly(gacha) ? (
              <PointCountBadge point={priceOf(gacha, count)} />
            ) : (
              <GachaTicketCountBadge ticket={count} src={ticketSrc} />
            )}
          </GachaDrawButton>
        ))
      )}
    </Stack>
  )
}

const GachaDrawButton = (props: ButtonProps) => (
  <Button
    {...props}
    sx={{
      flex: 1,
      flexDirection: 'column',
      gap: '6px',
      height: drawButtonHeight,
      borderRadius: 3,
      '&.Mui-disabled': {
        '& .countBadge': { bgcolor: 'background.default' },
        '& .countBadge, & .countBadge .MuiTypography-root': { color: 'inherit' },
        '& img': { filter: 'grayscale(95%)', opacity: 0.55 },
        '& svg': { filter: 'grayscale(95%)' },
      },
    }}
  />
)
