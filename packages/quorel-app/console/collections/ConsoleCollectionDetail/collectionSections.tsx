import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { CollectionStatusChips } from '#/console/shared/collections/CollectionStatusChips'
import { DetailCover } from '#/console/shared/DetailCover'
import { InfoRow } from '#/console/shared/InfoRow'
import { useTranslator } from '#/i18n/useTranslator'
import { CollectionEventListDrawer } from './CollectionEventListDrawer'
import type { DetailCollection } from './useConsoleCollectionDetail'

const summary = { gap: 2, px: 5, pt: 5, pb: 2, overflowWrap: 'anywhere' }

export const CollectionDetailSummary = ({ collection }: { collection: DetailCollection }) => (
  <>
    <DetailCover src={collection.thumbnail?.uri} expectedRatio={212 / 375} />
    <Stack sx={summary}>
      <Typography variant="subtitle2" component="p" color="textSecondary">
        {collection.artist?.displayName}
      </Typography>
      <Typography variant="h3" component="h2">
        {collection.title}
      </Typography>
      <CollectionStatusChips {...collection} />
      <Typography variant="body2" sx={{ mt: 1, whiteSpace: 'pre-wrap' }}>
        {collection.description}
      </Typography>
      {collection.event && <CollectionEventListDrawer event={collection.event} />}
    </Stack>
  </>
)

export const ConsoleCollectionDetailSkeleton = () => (
  <>
    <DetailCover expectedRatio={212 / 375} loading />
    <Stack sx={summary}>
      {['30%', '70%', '50%', '90%'].map((width) => (
        <Skeleton key={width} width={width} />
      ))}
    </Stack>
  </>
)

export function CollectionNftSettingBox({ nft }: { nft: NonNullable<DetailCollection['nft']> }) {
  const { t } = useTranslator('consoleCollectionDetail')
  const chain = nft.chains?.[0]
  return (
    <Box sx={{ mx: 5, mt: 3, p: 4, borderRadius: 2, bgcolor: 'grey.50' }}>
      <Typography variant="h5" component="h2" sx={{ display: 'flex', alignItems: 'center', gap: 2 }}>
        <Icons.Nft filledColor />
        {t('nftSetting')}
      </Typography>
      <InfoRow label={t('howToSell')}>{nft.salesType && t(nft.salesType)}</InfoRow>
      <InfoRow label={t('royalty')}>{`${chain?.royalty ?? 0}%`}</InfoRow>
      <InfoRow label={t('chain')}>{chain?.chainName}</InfoRow>
      <Typography variant="caption" component="p" color="textSecondary" sx={{ mt: 3 }}>
        {t('nftSettingNote')}
      </Typography>
    </Box>
  )
}
