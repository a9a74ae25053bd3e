import ButtonBase from '@mui/material/ButtonBase'
import Drawer from '@mui/material/Drawer'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { ScrollTag } from 'quorel-ui'
import { type ReactNode, useState } from 'react'
import { BoundForm } from '#/components/forms/Form'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { styleMixins } from '#/components/layout/styleMixins'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { formatInJapan } from '#/i18n/japanTime'
import { useOwnMessages } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import { useValidatedForm } from '#/i18n/validation/useValidatedForm'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { now } from '#/shell/data/clock'
import { bookableSlots, isPickupAvailableNow, openSlots, type Slot } from '../pickupSlots'
import { JustNowBadge } from './JustNowBadge'
import type { Pickup } from './useProceedForm'

/** The time is the slot's start as a number: where clocks are set back, two slots read the same. */
type Values = { pickupDate: string; pickupTime: string }

const pickupDateTimeSchema: SchemaBuilder = (joi) => ({
  pickupDate: joi.string().label(translateLabel('storeItemPurchaseProceed.pickupDate')),
  pickupTime: joi.string().label(translateLabel('storeItemPurchaseProceed.pickupTime')),
})

const dayOf = ({ start }: Slot) => formatInJapan(start)

interface Props {
  pickup: Pickup
  open: boolean
  onClose: () => void
}

export function PickupDateTimeModal({ pickup: { collection, plan, fits, choose }, open, onClose }: Props) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  const { showError, withdraw } = useOwnMessages()
  const time = now()
  const [first] = bookableSlots(plan, time)
  const form = useValidatedForm<Values>({
    schema: pickupDateTimeSchema,
    defaultValues: { pickupDate: first ? dayOf(first) : '', pickupTime: String(first?.start ?? '') },
    keptAs: null,
  })
  const [refused, setRefused] = useState<number>()
  const [pickupDate, pickupTime] = form.watch(['pickupDate', 'pickupTime'])
  const { errors } = form.formState
  const slots = openSlots(plan, time)
  const days = [...new Set(slots.map(dayOf))]

  function chooseDay(day: string) {
    if (day !== pickupDate) form.setValue('pickupTime', '')
    form.setValue('pickupDate', day, { shouldValidate: true })
    setRefused(undefined)
  }

  /** Answers whether the slot can be had. */
  function chooseTime(start: number) {
    const isBookable = bookableSlots(plan, now()).some((slot) => slot.start === start)
    const isTaken = isBookable && fits(start)
    withdraw()
    form.setValue('pickupTime', isTaken ? String(start) : '', { shouldValidate: isTaken })
    setRefused(isTaken ? undefined : start)
    if (!isBookable) showError(t('pleaseSelectDateTime'))
    else if (!isTaken)
      showError(t('purchaseLimitPerPickupTimeSelectError', { number: plan.purchaseLimitPerPickup }))
    return isTaken
  }

  // The time that the sheet opened with was never tapped, and a tapped one may have closed since.
  function decide(values: Values) {
    const start = Number(values.pickupTime)
    if (!chooseTime(start)) return
    choose(start)
    onClose()
  }

  return (
    <Drawer
      open={open}
      onClose={onClose}
      slotProps={{ paper: { role: 'dialog', 'aria-label': t('pickupDateTime') } }}
    >
      <ModalHeader title={t('pickupDateTime')} onClose={onClose} />
      <BoundForm form={form} namespace="storeItemPurchaseProceed" onSubmit={decide} sx={{ p: 5 }}>
        <Typography variant="h5" component="h3" sx={{ mb: 4 }}>
          {collection.title}
        </Typography>
        <Row title={t('pickupDate')} error={errors.pickupDate?.message}>
          <ScrollTag
            tags={days.map((day) => ({ value: day, label: day.slice(5) }))}
            value={pickupDate}
            onClick={chooseDay}
          />
        </Row>
        <Row
          title={t('pickupTime')}
          badge={isPickupAvailableNow(plan, Number(pickupTime), time) && <JustNowBadge hasBubble />}
          error={errors.pickupTime?.message}
        >
          <PickupTimeTagList
            slots={slots.filter((slot) => dayOf(slot) === pickupDate)}
            validMinutes={plan.validMinutes ?? 0}
            value={Number(pickupTime)}
            errorTime={refused}
            onClick={chooseTime}
          />
        </Row>
        <SubmitButton sx={{ my: 3 }}>{t('decide')}</SubmitButton>
      </BoundForm>
    </Drawer>
  )
}

type RowProps = { title: string; badge?: ReactNode; error?: string; children: ReactNode }

const Row = ({ title, badge, error, children }: RowProps) => (
  <section aria-label={title}>
    <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
      <Typography variant="subtitle1" component="h4" color="textSecondary">
        {title}
      </Typography>
      {badge}
    </Stack>
    {children}
    <Typography variant="caption" component="p" color="error" sx={{ minHeight: 20 }}>
      {error}
    </Typography>
  </section>
)

interface PickupTimeTagListProps {
  slots: Slot[]
  validMinutes: number
  value: number
  errorTime?: number
  onClick: (start: number) => void
}

const clock = (time: number) => formatInJapan(time, 'HH:mm')
const availabilityMark = (places: number) => (places === 0 ? '×' : places < 10 ? '△' : '◯')

const PickupTimeTagList = ({ slots, validMinutes, value, errorTime, onClick }: PickupTimeTagListProps) => (
  <Stack direction="row" sx={{ gap: 2, py: 2, overflowX: 'auto', ...styleMixins.hideScrollbar }}>
    {slots.map(({ start, places }) => (
      <ButtonBase
        key={start}
        disabled={!places}
        aria-pressed={start === value}
        onClick={() => onClick(start)}
        sx={{
          flexShrink: 0,
          width: 76,
          py: 2,
          border: 1,
          borderColor: start === errorTime ? 'error.main' : start === value ? 'primary.main' : 'divider',
          borderRadius: 2,
          typography: 'subtitle1',
          whiteSpace: 'pre-line',
          ...(start === value && { bgcolor: 'primary.main', color: 'primary.contrastText' }),
          '&:disabled': { color: 'text.disabled', bgcolor: 'transparent' },
        }}
      >
        {`${clock(start)} \n〜 ${clock(start + validMinutes * 60_000)}\n${availabilityMark(places)}`}
      </ButtonBase>
    ))}
  </Stack>
)
