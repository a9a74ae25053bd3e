import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { ConsoleEventCollectionSelectBoxFragment } from '#/api/fragments/collections.generated'
import { CollectionStatusChips } from '#/console/shared/collections/CollectionStatusChips'
import { useTranslator } from '#/i18n/useTranslator'

export const collectionPicture = { width: 120, height: 90 }

interface CollectionFactsProps {
  collection: Omit<ConsoleEventCollectionSelectBoxFragment, 'event'>
  oneLine?: boolean
  /** A last line. */
  children?: ReactNode
}

export function CollectionFacts({ collection, oneLine, children }: CollectionFactsProps) {
  const { t } = useTranslator('consoleEventDetail')
  return (
    <Stack sx={{ flex: 1, minWidth: 0, typography: 'caption', color: 'text.secondary' }}>
      <CollectionStatusChips {...collection} />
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

export const CollectionSkeleton = () => (
  <Stack direction="row" sx={{ gap: 3, py: 3 }}>
    <Skeleton variant="rounded" {...collectionPicture} />
    <Stack sx={{ flex: 1 }}>
      <SkeletonText variant="h3" width="70%" />
      <SkeletonText variant="small" numberOfLine={3} />
    </Stack>
  </Stack>
)
