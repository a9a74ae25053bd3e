import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { useState } from 'react'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { now } from '#/shell/data/clock'
import { bookableSlots, isPickupAvailableNow, openSlots } from '../pickupSlots'
import { JustNowBadge } from './JustNowBadge'
import { PickupDateTimeModal } from './PickupDateTimeModal'
import type { Pickup } from './useProceedForm'

interface Props {
  pickup: Pickup
  exceededItemCount: boolean
  /** The form was sent while a time was missing. */
  isPickupAsked: boolean
}

export function PickupDateTimeSelect({ pickup, exceededItemCount, isPickupAsked }: Props) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  const [open, setOpen] = useState(false)
  const { plan, start, fits } = pickup
  const time = now()
  const isBookable = bookableSlots(plan, time).length > 0
  const isMissing = isPickupAsked && start === undefined
  const limitText = exceededItemCount
    ? t('purchaseLimitError')
    : !fits(start) && t('purchaseLimitPerPickupTimeError', { number: plan.purchaseLimitPerPickup })
  const choiceText = DateFormatter.formatStartEndTime(start, plan.validMinutes) ?? t('pleaseSelectDateTime')
  const disabled = !isBookable || openSlots(plan, time).length === 1 || exceededItemCount

  return (
    <>
      <ButtonBase
        disabled={disabled}
        aria-haspopup="dialog"
        onClick={() => setOpen(true)}
        sx={{
          gap: 3,
          px: 4,
          py: 3,
          border: 1,
          borderColor: isMissing ? 'error.main' : 'divider',
          borderRadius: 2,
          bgcolor: 'background.default',
          textAlign: 'left',
        }}
      >
        <Stack sx={{ flex: 1, alignItems: 'flex-start', gap: 1 }}>
          <Typography variant="caption" color="textSecondary">
            {t('receiptDateTime')}
          </Typography>
          {isPickupAvailableNow(plan, start, time) && <JustNowBadge />}
          <Typography
            variant="subtitle1"
            component="span"
            color={isMissing || limitText ? 'error' : isBookable ? 'textPrimary' : 'textDisabled'}
          >
            {isBookable ? limitText || choiceText : t('unpickable')}
          </Typography>
        </Stack>
        <Icons.RightArrow sx={{ fontSize: 16, color: disabled ? 'text.disabled' : 'text.primary' }} />
      </ButtonBase>
      <PickupDateTimeModal pickup={pickup} open={open} onClose={() => setOpen(false)} />
    </>
  )
}
