import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { chipColors } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { useMoments } from '#/shell/data/clock'
import { type CollectionPeriod, collectionPublication } from './collectionPublication'

const table = {
  published: { ...chipColors.primary, minWidth: 48 },
  unpublish: { ...chipColors.grey, minWidth: 48 },
}

export const CollectionPublishChip = ({ publishing }: { publishing: boolean }) => (
  <StatusChip namespace="consoleCollections" table={table} value={publishing ? 'published' : 'unpublish'} />
)

const endOfMinute = (time?: string | null) =>
  time ? DateFormatter.toDate(time).getTime() + 60_000 : undefined

export function CollectionStatusChips(collection: CollectionPeriod) {
  const { t } = useTranslator('consoleCollections')
  const { formattedStartedAt, formattedEndedAt } = collection
  useMoments([formattedStartedAt, formattedEndedAt].map(endOfMinute))
  const publication = collectionPublication(collection, DateFormatter.now())
  const publishing = publication === 'publishing'
  return (
    <Stack direction="row" sx={{ alignItems: 'center', flexWrap: 'wrap', columnGap: 2, rowGap: 1 }}>
      <CollectionPublishChip publishing={publishing} />
      {publication !== 'closed' && (
        <Typography variant="caption" color="textSecondary">
          {t(publishing ? 'publishedAt' : 'willBePublishedAt', { publishedAt: formattedStartedAt ?? '' })}
        </Typography>
      )}
    </Stack>
  )
}
