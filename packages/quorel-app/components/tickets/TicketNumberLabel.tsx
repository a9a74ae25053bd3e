import Typography, { type TypographyProps } from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'
import { type NumberedSerial, numberKindOf } from './ticketRules'

const labels = {
  seat: 'seatNumberLabel',
  assigned: 'referenceNumberLabel',
  serial: 'serialNumberLabel',
} as const

interface Props {
  assignedNumberType?: string | null
  serial?: NumberedSerial | null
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
