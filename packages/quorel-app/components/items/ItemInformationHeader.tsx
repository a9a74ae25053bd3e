import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Divider, ItemImageArea, SkeletonText } from 'quorel-ui'
import type { ItemDescriptionFragment } from '#/api/fragments/items.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { ItemAttributeLine, type ItemAttributeLineProps } from './ItemAttributeLine'
import { ItemFact } from './ItemFact'
import { descriptionOf } from './itemRecords'
import { ThroughTicketChip } from './ThroughTicketChip'
import { type LinkedUser, UserLink } from './UserLink'

interface ItemInformationHeaderProps extends ItemAttributeLineProps {
  item?: ItemDescriptionFragment | null
  /** The holder, with the `number` held. */
  user?: LinkedUser | null
  number?: number | null
  hiddenSku?: boolean
  isThoughTicket?: boolean | null
}

export function ItemInformationHeader({
  number,
  hiddenSku,
  isThoughTicket,
  ...line
}: ItemInformationHeaderProps) {
  const { t } = useTranslator('itemInformation')
  const { item, user } = line
  const description = descriptionOf(item)
  return (
    <Stack spacing={4}>
      <Stack direction="row" spacing={4} sx={{ alignItems: 'center' }}>
        <ItemImageArea size="small" src={item?.thumbnail?.front?.mediumUri} />
        <Stack spacing={2} sx={{ minWidth: 0 }}>
          <div>
            <Typography variant="h5" component="h2">
              {item?.title}
            </Typography>
            {!hiddenSku && item?.sku && (
              <Typography variant="body2" color="textSecondary">
                {item.sku.unitName}
              </Typography>
            )}
          </div>
          {user && (
            <Stack
              direction="row"
              spacing={3}
              divider={<Divider orientation="vertical" flexItem light={false} />}
              // However long the name is, the number is seen.
              sx={{ '& > :last-child': { flexShrink: 0 } }}
            >
              <UserLink user={user} size={20} />
              <ItemFact label={t('possessionNumber')}>{number ?? '∞'}</ItemFact>
            </Stack>
          )}
          {isThoughTicket && <ThroughTicketChip />}
        </Stack>
      </Stack>
      {!item?.hideSalesNumber && <ItemAttributeLine {...line} />}
      {description && <Typography variant="body2">{description}</Typography>}
    </Stack>
  )
}

export const ItemInformationSkeleton = () => (
  <Stack spacing={4}>
    <Stack direction="row" spacing={4} sx={{ alignItems: 'center' }}>
      <Skeleton variant="rectangular" width={60} height={90} />
      <Stack spacing={2} sx={{ flex: 1 }}>
        <SkeletonText variant="medium" />
        <Stack direction="row" sx={{ gap: 2, alignItems: 'center' }}>
          <Skeleton variant="circular" width={20} height={20} />
          <SkeletonText variant="small" width="50%" />
        </Stack>
      </Stack>
    </Stack>
    <Stack>
      <SkeletonText variant="medium" width="50%" />
      <SkeletonText variant="small" numberOfLine={3} />
    </Stack>
  </Stack>
)
