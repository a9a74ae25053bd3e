import Card from '@mui/material/Card'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { ItemImageArea } from 'quorel-ui'
import { ownedItemPath } from '#/components/items/itemPaths'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { styleMixins } from '#/components/layout/styleMixins'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { useItemOrders } from './useItemOrders'

type Props = ViewProps<typeof useItemOrders>

export function ItemOrdersTemplate({ state }: Props) {
  const { t } = useTranslator('itemOrders')
  return (
    <BaseLayout
      margin
      header={{ back: true, defaultBackPage: generatePath(routes.Management), title: t('title') }}
    >
      <PageMeta />
      <Stack sx={{ py: 3 }}>
        <InfiniteList
          {...state.paging}
          nodes={state.itemOrders.map((order) => <ItemOrderRow key={order.id} order={order} />)}
          loadingComponent={<ItemOrdersSkeleton />}
          emptyMessage={t('noItem')}
        />
      </Stack>
    </BaseLayout>
  )
}

const row = { height: 136, borderRadius: 2 }

function ItemOrderRow({ order }: { order: Props['state']['itemOrders'][number] }) {
  const { item, serials, formattedCreatedAt } = order
  const unit = serials?.find(({ skuId }) => skuId)
  return (
    <Card
      elevation={0}
      sx={{ ...row, display: 'flex', alignItems: 'center', gap: 4, px: 5, bgcolor: 'grey.50' }}
    >
      <Stack spacing={2} sx={{ flex: 1, minWidth: 0 }}>
        <Typography variant="h5" component="h2" sx={styleMixins.lineCamp(2)}>
          {item?.title}
        </Typography>
        <Typography variant="caption" color="textSecondary">
          {formattedCreatedAt}
        </Typography>
      </Stack>
      <ItemImageArea
        size="small"
        src={unit?.sku?.thumbnail?.smallUri ?? item?.thumbnail?.front?.smallUri}
        href={ownedItemPath({ id: item?.id ?? '#', sku: { id: unit?.skuId } })}
      />
    </Card>
  )
}

const ItemOrdersSkeleton = () => (
  <Repeated times={5}>
    <Skeleton variant="rectangular" sx={row} />
  </Repeated>
)
