import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { CollectionStatus } from '#/api/enumerations/collections'
import type { ConsoleEventCollectionSelectBoxFragment } from '#/api/fragments/collections.generated'
import { chipColors } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'
import { useTranslator } from '#/i18n/useTranslator'

const table = { published: chipColors.primary, archived: chipColors.grey, unpublished: chipColors.grey }

export const CollectionStatusChip = ({ status }: { status?: CollectionStatus | null }) => (
  <StatusChip
    namespace="consoleEvents"
    table={table}
    value={status === 'published' || status === 'archived' ? status : 'unpublished'}
  />
)

export const collectionPicture = { width: 120, height: 90 }

interface CollectionFactsProps {
  collection: Pick<ConsoleEventCollectionSelectBoxFragment, 'title' | 'formattedCreatedAt' | 'itemCount'>
  /** Stands over the title. */
  status: ReactNode
  oneLine?: boolean
  /** A last line. */
  children?: ReactNode
}

export function CollectionFacts({ collection, status, oneLine, children }: CollectionFactsProps) {
  const { t } = useTranslator('consoleEventDetail')
  return (
    <Stack sx={{ flex: 1, minWidth: 0, typography: 'caption', color: 'text.secondary' }}>
      <Stack direction="row" sx={{ alignItems: 'center', flexWrap: 'wrap', columnGap: 2 }}>
        {status}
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

export const CollectionSkeleton = () => (
  <Stack direction="row" sx={{ gap: 3, py: 3 }}>
    <Skeleton variant="rounded" {...collectionPicture} />
    <Stack sx={{ flex: 1 }}>
      <SkeletonText variant="h3" width="70%" />
      <SkeletonText variant="small" numberOfLine={3} />
    </Stack>
  </Stack>
)
