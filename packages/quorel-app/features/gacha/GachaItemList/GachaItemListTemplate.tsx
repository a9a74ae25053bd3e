import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { ItemImageArea, ItemImageAreaSkeleton } from 'quorel-ui'
import { GachaRollAlgorithm } from '#/api/enumerations/gacha'
import type { GachaItemsConnectionFragment } from '#/api/fragments/gacha.generated'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { isGachaStockCountHidden } from '#/shell/config/tenantTraits'
import { routeNames } from '#/shell/navigation/routes'
import type { useGachaItemList } from './useGachaItemList'

const row = {
  display: 'flex',
  alignItems: 'center',
  gap: 4,
  px: 5,
  py: 2,
  borderBottom: 1,
  borderColor: 'divider',
}

export function GachaItemListTemplate({ state }: ViewProps<typeof useGachaItemList>) {
  const { t } = useTranslator('gachaItemList')
  return (
    <BaseLayout header={{ title: t('title'), back: true, defaultBackPage: state.gachaPath }}>
      <PageMeta title={routeNames.ArtistGachaDetail} />
      <PageState of={state.gacha} placeholder={<PrizesSkeleton />}>
        {({ items, rollAlgorithm }) => (
          <>
            <ListHead />
            <InfiniteList
              nodes={(items ?? []).map((node) => (
                <GachaItemRow key={node.item?.id} node={node} rollAlgorithm={rollAlgorithm} />
              ))}
              emptyMessage={t('common:emptyMessage')}
              componentProps={{ spacing: 0 }}
            />
          </>
        )}
      </PageState>
    </BaseLayout>
  )
}

function ListHead() {
  const { t } = useTranslator('gachaItemList')
  return (
    <>
      <Typography variant="caption" component="p" color="textSecondary" sx={{ px: 5, py: 3 }}>
        {t('desc')}
      </Typography>
      <Box sx={{ ...row, justifyContent: 'space-between', bgcolor: 'grey.100' }}>
        <Typography variant="caption">{t('itemName')}</Typography>
        {!isGachaStockCountHidden() && <Typography variant="caption">{t('provided')}</Typography>}
      </Box>
    </>
  )
}

type RowProps = { node: GachaItemsConnectionFragment; rollAlgorithm: GachaRollAlgorithm | null }

const GachaItemRow = ({ node: { item, count, weight }, rollAlgorithm }: RowProps) => (
  <Box sx={row}>
    <ItemImageArea size="x-small" src={item?.thumbnail?.front?.smallUri} />
    <Typography variant="body2" sx={{ flex: 1, overflowWrap: 'anywhere' }}>
      {item?.title}
    </Typography>
    {!isGachaStockCountHidden() && (
      <Typography variant="body2" color="textSecondary">
        {rollAlgorithm === GachaRollAlgorithm.Limited ? count : weight}
      </Typography>
    )}
  </Box>
)

const PrizesSkeleton = () => (
  <>
    <ListHead />
    <Repeated times={6} spacing={0}>
      <Box sx={row}>
        <ItemImageAreaSkeleton size="x-small" />
        <Skeleton width="50%" />
        <Skeleton width={40} sx={{ ml: 'auto' }} />
      </Box>
    </Repeated>
  </>
)
