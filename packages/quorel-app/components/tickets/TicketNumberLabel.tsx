import Typography, { type TypographyProps } from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'
import { numberKindOf, type TicketSerial } from './ticketRules'

const labels = {
  seat: 'seatNumberLabel',
  assigned: 'referenceNumberLabel',
  serial: 'serialNumberLabel',
} as const

interface Props {
  assignedNumberType?: string | null
  serial?: TicketSerial | null
  typographyProps?: TypographyProps
}

export function TicketNumberLabel({ assignedNumberType, serial, typographyProps }: Props) {
  const { t } = useTranslator('ownedItemDetail')
  return (
    <Typography variant="caption" component="p" {...typographyProps}>
      {t(labels[numberKindOf(assignedNumberType, serial)])}
    </Typography>
  )
}
