import { SectionBox } from '#/components/layout/boxes'
import { SectionTitle } from '#/components/sections/SectionTitle'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { StoreItemGrid } from '../StoreItemGrid'
import type { StoreSearch } from '../useStoreSearch'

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
