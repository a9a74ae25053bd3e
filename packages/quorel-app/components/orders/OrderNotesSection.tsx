import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ConsoleEventDetailFragment } from '#/api/fragments/events.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { OrderSection } from './OrderSection'

interface OrderNotesSectionProps {
  events: readonly Pick<ConsoleEventDetailFragment, 'id' | 'title' | 'note'>[]
  namespace?: 'storePurchaseOrderDetail' | 'storeItemPurchaseConfirmation'
}

export function OrderNotesSection({
  events,
  namespace = 'storePurchaseOrderDetail',
}: OrderNotesSectionProps) {
  const { t } = useTranslator(namespace)
  if (!events.length) return null
  return (
    <OrderSection title={t('notes')}>
      {events.map(({ id, title, note }) => (
        <Stack key={id} sx={{ gap: 1 }}>
          <Typography variant="subtitle2" component="h3">
            {t('notesTitle', { title })}
          </Typography>
          <Typography variant="caption" color="textSecondary" sx={{ whiteSpace: 'pre-wrap' }}>
            {note}
          </Typography>
        </Stack>
      ))}
    </OrderSection>
  )
}
