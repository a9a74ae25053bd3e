import Typography from '@mui/material/Typography'
import { ItemType } from '#/api/enumerations/items'
import { SectionBox } from '#/components/layout/boxes'
import { SectionTitle } from '#/components/sections/SectionTitle'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { StoreItemGrid } from '../StoreItemGrid'
import type { StoreSearch } from '../useStoreSearch'
import type { ShownItem } from './useStoreItem'

export function TicketNote({ item }: { item: ShownItem }) {
  const { t } = useTranslator('storeItemDetail')
  const note = item.type === ItemType.Ticket && item.metadata?.ticket?.note
  if (!note) return null
  return (
    <SectionBox>
      <Typography variant="h6" component="h2" sx={{ mb: 2 }}>
        {t('ticketNote')}
      </Typography>
      <Typography variant="body2" color="textSecondary">
        {note}
      </Typography>
    </SectionBox>
  )
}

export function RelatedStoreItems({ search }: { search: StoreSearch }) {
  const { t } = useTranslator('storeItemDetail')
  return (
    <SectionBox sx={{ py: 5, borderTop: 1, borderColor: 'divider' }}>
      <SectionTitle
        listHref={generatePath(routes.ArtistStore, { artistId: search.artistId })}
        trans={t('toList')}
      >
        {t('otherItem')}
      </SectionTitle>
      <StoreItemGrid search={search} />
    </SectionBox>
  )
}
