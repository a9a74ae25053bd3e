import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Divider } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { TicketShareConfirmFragment as Link } from '#/api/fragments/owned-items.generated'
import { HelpLink } from '#/components/links/HelpLink'
import type { ViewProps } from '#/components/page'
import { TicketNumberLabel } from '#/components/tickets/TicketNumberLabel'
import { getTicketDisplayNumber } from '#/components/tickets/ticketRules'
import { RichText } from '#/i18n/RichText'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { ErrorNoticeBox, Label, labelStyle, TicketShareFrame, WideButton } from '../TicketShareFrame'
import { canReceive, type ReceiptCase, receiptCaseOf, showsTicket } from './receiptCase'
import type { useTicketShareConfirm } from './useTicketShareConfirm'

export function TicketShareConfirmTemplate({
  state,
  onReceive,
  onClose,
}: ViewProps<typeof useTicketShareConfirm>) {
  const { t } = useTranslator('ticketShareConfirm')
  return (
    <TicketShareFrame title={t('title')} artistId={state.artistId} onClose={onClose} of={state.answer}>
      {({ ticketDistributionLink: link }) => {
        const found = receiptCaseOf(link)
        return (
          <>
            <Typography variant="h3" component="h2">
              {t('checkTicketDetails')}
            </Typography>
            <TicketDistributionStatusNotice found={found} expiredAt={link?.formattedExpiredAt ?? ''} />
            {link && showsTicket(found) && <TicketShareConfirmContent {...link} />}
            {canReceive(found) && (
              <WideButton loading={state.receiving} onClick={onReceive}>
                {t('receiveTicket')}
              </WideButton>
            )}
          </>
        )
      }}
    </TicketShareFrame>
  )
}

const reasons = {
  unknown: 'urlInvalidNote3',
  received: 'urlInvalidNote4',
  expired: 'urlInvalidNote2',
  owned: 'urlInvalidNote1',
} as const

function TicketDistributionStatusNotice({ found, expiredAt }: { found: ReceiptCase; expiredAt: string }) {
  const { t } = useTranslator('ticketShareConfirm')
  if (found === 'open') return null
  if (found === 'openUntil')
    return (
      <Typography
        variant="subtitle1"
        component="p"
        align="center"
        color="error"
        sx={{ p: 3, border: 1, borderColor: 'error.main', borderRadius: 2 }}
      >
        {t('receiptExpirationDate', { expiredAt })}
      </Typography>
    )
  const linkTag = <HelpLink href={helpPageUrl('ticketDistribution')} variant="inherit" />
  return (
    <ErrorNoticeBox title={t('urlInvalid')}>
      <RichText text={t(reasons[found])} components={{ linkTag }} />
    </ErrorNoticeBox>
  )
}

const Value = ({ children }: { children: ReactNode }) => (
  <Typography variant="h4" component="p">
    {children}
  </Typography>
)

function TicketShareConfirmContent({ item, serial }: Link) {
  const { t } = useTranslator('ticketShareConfirm')
  const days = serial?.ticketStatus?.throughTicket ?? []
  const ticketNumber = getTicketDisplayNumber(serial)
  return (
    <Stack spacing={4} divider={<Divider />}>
      {item?.preSale?.title && (
        <Stack spacing={1}>
          <Label>{t('preSale')}</Label>
          <Value>{item.preSale.title}</Value>
        </Stack>
      )}
      <Stack spacing={1}>
        <Label>{t('ticketInformation')}</Label>
        <Value>{item?.title}</Value>
        {serial?.sku?.unitName && <Typography variant="body2">{serial.sku.unitName}</Typography>}
      </Stack>
      <Stack spacing={1}>
        <TicketNumberLabel
          assignedNumberType={item?.metadata?.ticket?.assignedNumberType}
          serial={serial}
          typographyProps={labelStyle}
        />
        {!days.length && <Value>{ticketNumber}</Value>}
        {days.map(({ name, seat }) => (
          <Stack
            key={name}
            direction="row"
            sx={{ gap: 3, alignItems: 'baseline', justifyContent: 'space-between' }}
          >
            <Typography variant="body2">{name}</Typography>
            <Value>{seat ?? ticketNumber}</Value>
          </Stack>
        ))}
      </Stack>
    </Stack>
  )
}
