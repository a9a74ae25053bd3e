import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { ConsoleEventCollectionSelectBoxFragment } from '#/api/fragments/collections.generated'
import { chipColors } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'
import { useTranslator } from '#/i18n/useTranslator'

export const collectionPicture = { width: 120, height: 90 }

const statuses = { published: chipColors.primary, unpublished: chipColors.grey, archived: chipColors.grey }

interface CollectionFactsProps {
  collection: Omit<ConsoleEventCollectionSelectBoxFragment, 'event'>
  /** For a choice: a title of one line, and the day of publication. */
  oneLine?: boolean
  /** A last line. */
  children?: ReactNode
}

export function CollectionFacts({ collection, oneLine, children }: CollectionFactsProps) {
  const { t } = useTranslator('consoleEventDetail')
  return (
    <Stack sx={{ flex: 1, minWidth: 0, typography: 'caption', color: 'text.secondary' }}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
        <StatusChip namespace="consoleEvents" table={statuses} value={collection.status} />
        {oneLine && collection.formattedStartedAt && (
          <span>{t('publishedAt', { date: collection.formattedStartedAt })}</span>
        )}
      </Stack>
      <Typography
        variant="h5"
        component="h4"
        color="textPrimary"
        noWrap={oneLine}
        sx={{ my: 1, overflowWrap: 'anywhere' }}
      >
        {collection.title}
      </Typography>
      <div>{t('createdAt', { date: collection.formattedCreatedAt ?? '' })}</div>
      <div>{t('itemCount', { number: collection.itemCount ?? 0 })}</div>
      {children}
    </Stack>
  )
}

export const CollectionSkeleton = ({ hasMenu }: { hasMenu?: boolean }) => (
  <Stack direction="row" sx={{ gap: 3, py: 3 }}>
    <Skeleton variant="rounded" {...collectionPicture} />
    <Stack sx={{ flex: 1 }}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
        <SkeletonText variant="large" width="15%" />
        <SkeletonText variant="small" width="75%" />
      </Stack>
      <SkeletonText variant="h3" />
      <SkeletonText variant="small" numberOfLine={3} />
    </Stack>
    {hasMenu && <Skeleton variant="circular" width={28} height={28} />}
  </Stack>
)
