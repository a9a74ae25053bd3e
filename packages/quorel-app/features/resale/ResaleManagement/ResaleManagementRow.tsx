import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { ItemImageArea, ItemImageAreaSkeleton, SkeletonText } from 'quorel-ui'
import type { ResaleItemBoxFragment, ResaleRaffleBoxFragment } from '#/api/fragments/resale.generated'
import { applySkuToItem } from '#/components/items/sku'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { Note } from '../notes'
import { ResaleStatusChip } from '../ResaleStatusChip'
import { entryStateOf, isResaleRaffleEntry } from '../statuses'

type Node = ResaleItemBoxFragment | ResaleRaffleBoxFragment

/** `kind` begins the keys of the row's three labels. */
function describe(node: Node) {
  if (!isResaleRaffleEntry(node)) {
    const href = generatePath(routes.ResaleDetail, { resaleItemId: node.id })
    return { kind: 'exhibition', date: node.formattedListedAt, href } as const
  }
  return {
    kind: entryStateOf(node.status).isPurchase ? 'purchase' : 'application',
    date: node.formattedCreatedAt,
    href: generatePath(routes.ResaleRaffleDetail, { itemId: node.item?.id ?? '', raffleId: node.id }),
  } as const
}

const row = { display: 'flex', alignItems: 'center', gap: 4, p: 4 }

export function ResaleManagementRow({ node }: { node: Node }) {
  const { t } = useTranslator('resaleManagement')
  const item = applySkuToItem(node.item, node.skuId)
  const { kind, date, href } = describe(node)
  const lines = [
    [t(`${kind}Date`), date],
    [t(`${kind}Price`), `¥${node.formattedTotalItemPrice}`],
    [t(`${kind}Number`), node.itemCount],
  ] as const
  return (
    <Card elevation={0} sx={{ borderRadius: 2 }}>
      <CardActionArea href={href} sx={row}>
        <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
          <ResaleStatusChip status={node.status} paidOutText={t('transferCompleted')} />
          <Typography variant="h5" component="h2" sx={styleMixins.lineCamp(2)}>
            {item?.title}
          </Typography>
          {item?.sku?.unitName && (
            <Typography variant="body2" sx={styleMixins.lineCamp(2)}>
              {item.sku.unitName}
            </Typography>
          )}
          <div>
            {lines.map(([label, value]) => (
              <Stack key={label} direction="row" sx={{ flexWrap: 'wrap', columnGap: 2 }}>
                <Note>{label}</Note>
                <Typography variant="caption">{value}</Typography>
              </Stack>
            ))}
          </div>
        </Stack>
        <ItemImageArea size="medium-small" src={item?.thumbnail?.front?.mediumUri ?? ''} />
      </CardActionArea>
    </Card>
  )
}

export const ResaleManagementRowSkeleton = () => (
  <Card elevation={0} sx={{ ...row, borderRadius: 2 }}>
    <Stack sx={{ flex: 1 }}>
      <SkeletonText numberOfLine={4} lastWidth="40%" />
    </Stack>
    <ItemImageAreaSkeleton size="medium-small" />
  </Card>
)
