import Avatar from '@mui/material/Avatar'
import ButtonBase from '@mui/material/ButtonBase'
import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Caption, Divider } from 'quorel-ui'
import { styleMixins } from '#/components/layout/styleMixins'
import { orderCard } from '#/components/orders/OrderSection'
import { VoucherButton } from '#/components/payment/VoucherButton'
import { ValueRow } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { Patron } from '../heldMembership'
import { type MembershipControl, membershipCard } from './membershipCard'

const noteColors = {
  ACTIVE: 'text.secondary',
  CHANGED_PLAN: 'text.hint',
  KONBINI_WAITING_PAYMENT: 'text.hint',
  RESUME: 'error.text',
}

const grey = { size: 'large', color: 'inherit', sx: { width: 240, bgcolor: 'grey.100' } } as const
const buttons = {
  upgrade: { text: 'upgradePlan', look: grey },
  downgrade: { text: 'downgradePlan', look: grey },
  withdraw: { text: 'cancelChangePlan', look: grey },
  stop: { text: 'cancelUpdate', look: { variant: 'text' } },
  resume: { text: 'resumeUpdate', look: { size: 'large', sx: { width: 240 } } },
} as const

interface Props {
  membership: Patron
  /** The plan whose difference is being asked for. */
  previewedPlanId?: string
  onPressControl: (control: MembershipControl) => void
}

export function MembershipManagementCard({ membership, previewedPlanId, onPressControl }: Props) {
  const { t } = useTranslator('membership')
  const { state, product, paymentMethod, otherCourse, note, controls, storeNote } = membershipCard(membership)
  const { artist } = membership
  const artistId = artist?.id ?? ''
  const pending = artist?.pendingPurchasePatron

  return (
    <Card elevation={0} component="section" aria-label={artist?.displayName ?? undefined} sx={orderCard}>
      <ButtonBase href={generatePath(routes.ArtistTop, { artistId })} sx={{ alignSelf: 'start', gap: 3 }}>
        <Avatar src={artist?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 44, height: 44 }} />
        <Typography variant="h5" component="h3">
          {artist?.displayName}
        </Typography>
      </ButtonBase>
      <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 2 }}>
        <Typography variant="h4" component="p" sx={styleMixins.lineCamp(2)}>
          {product?.title}
        </Typography>
        <Button
          variant="text"
          size="small"
          href={generatePath(routes.ArtistMembership, { artistId })}
          sx={{ flexShrink: 0, px: 0 }}
        >
          {t('seeOtherPlans')}
        </Button>
      </Stack>
      <Stack sx={{ gap: 2 }}>
        {product && (
          <ValueRow label={t(`${product.plan.interval ?? 'month'}Fee`)}>
            {t('amount', { amount: product.plan.formattedAmount })}
          </ValueRow>
        )}
        <ValueRow label={t('updateDate')}>{membership.formattedUpdatedAt}</ValueRow>
        <ValueRow label={t('paymentMethod')}>{t(paymentMethod)}</ValueRow>
      </Stack>
      <Divider />
      {product?.content && (
        <>
          <Typography variant="body2">{product.content}</Typography>
          <Divider />
        </>
      )}
      <Stack sx={{ alignItems: 'center', gap: 3 }}>
        <Typography variant="caption" component="p" sx={{ alignSelf: 'stretch', color: noteColors[state] }}>
          {t(note.key, note)}
        </Typography>
        {state === 'KONBINI_WAITING_PAYMENT' && (
          <>
            <Typography variant="subtitle1" component="p">
              {t('paymentDeadlineKonbini')} {pending?.formattedExpiredAt}
            </Typography>
            <VoucherButton voucherUrl={pending?.voucherUrl}>{t('confirmPayment')}</VoucherButton>
          </>
        )}
        {controls.map((control) => (
          <Button
            key={control}
            {...buttons[control].look}
            loading={control === 'upgrade' && previewedPlanId === otherCourse?.planId}
            onClick={() => onPressControl(control)}
          >
            {t(buttons[control].text)}
          </Button>
        ))}
        {storeNote && <Caption>{t(storeNote)}</Caption>}
      </Stack>
    </Card>
  )
}
