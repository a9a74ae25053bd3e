import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { CollectionProgressBar } from '#/components/collections/CollectionProgressBar'
import { type LinkedUser, UserLink } from '#/components/items/UserLink'
import { useTranslator } from '#/i18n/useTranslator'
import type { HeldCollection } from './useCollectionDetail'

interface CollectionOwnerSummaryProps {
  user: LinkedUser
  userCollection: HeldCollection | null
  itemCount?: number | null
}

const line = { gap: 3, alignItems: 'center' }

export function CollectionOwnerSummary({ user, userCollection, itemCount }: CollectionOwnerSummaryProps) {
  const { t } = useTranslator('collectionDetail')
  return (
    <Stack spacing={2}>
      <Stack direction="row" sx={line}>
        <UserLink user={user} />
        <Typography variant="body2" color="textSecondary" sx={{ flexShrink: 0 }}>
          {t('numberOfOwned', { number: userCollection?.totalOwnedCount ?? 0 })}
        </Typography>
      </Stack>
      <CollectionProgressBar
        itemCount={userCollection?.totalOwnedItemCount ?? 0}
        totalCount={itemCount ?? 0}
      />
    </Stack>
  )
}

export const CollectionOwnerSummarySkeleton = () => (
  <Stack spacing={2}>
    <Stack direction="row" sx={line}>
      <Skeleton variant="circular" width={28} height={28} />
      <Skeleton variant="small" width={64} />
      <Skeleton variant="small" width={84} />
    </Stack>
    <Stack direction="row" sx={line}>
      <Skeleton variant="small" sx={{ flex: 1 }} />
      <Skeleton variant="small" width={30} />
    </Stack>
  </Stack>
)
