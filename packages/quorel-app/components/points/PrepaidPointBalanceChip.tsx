import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import { EmphasizedNumber, Icons } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { formatAmount } from '#/shell/data/amounts'
import { routes } from '#/shell/navigation/routes'
import { TopUpButton } from './TopUpButton'

interface Props {
  /** A number, or its text. While it isn't known, none is shown. */
  point?: number | string | null
  /** Takes the place of the way to the charge page: screens open their sheet with it. */
  onClick?: () => void
}

export function PrepaidPointBalanceChip({ point, onClick }: Props) {
  const { t } = useTranslator('prepaidPointCharge')
  const { prepaidPoint } = runtimeConfig.modules
  const isChargeable = !!prepaidPoint && prepaidPoint.chargeable

  return (
    <Box
      role="group"
      aria-label={t('pointBalance')}
      sx={{
        display: 'inline-flex',
        flexShrink: 0,
        alignItems: 'center',
        gap: '6px',
        height: 24,
        pr: isChargeable ? 0 : '10px',
        borderRadius: 3,
        bgcolor: 'grey.100',
        color: 'text.primary',
      }}
    >
      <Icons.Point sx={{ fontSize: 24 }} />
      <EmphasizedNumber variant="body2" sx={{ minWidth: 24, textAlign: 'right', whiteSpace: 'nowrap' }}>
        {typeof point === 'number' ? formatAmount(point) : (point ?? <Skeleton width={32} />)}
      </EmphasizedNumber>
      {isChargeable && (
        <TopUpButton
          aria-label={t('title')}
          {...(onClick ? { onClick } : { href: routes.PrepaidPointCharge })}
        />
      )}
    </Box>
  )
}
