import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { CollectionsSelectBoxFragment } from '#/api/fragments/collections.generated'
import { CoverPicture } from '#/components/media/CoverPicture'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import { CollectionStatusChips } from '#/console/shared/collections/CollectionStatusChips'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { shownNftSetting } from '../shownNftSetting'
import { useCollectionLink } from '../useCollectionLink'

const picture = { position: 'relative', flexShrink: 0, width: 120, minHeight: 90, borderRadius: 1 }

export function ConsoleCollectionRow({ collection }: { collection: CollectionsSelectBoxFragment }) {
  const { t } = useTranslator('consoleCollections')
  const { id: collectionId, title } = collection
  return (
    <ConsoleCard
      link={{ href: generatePath(routes.ConsoleCollectionDetail, { collectionId }), label: title }}
      menu={useCollectionLink(collectionId, 'consoleCollections')}
      sx={{ columnGap: 2 }}
    >
      <Box sx={{ ...picture, mr: 1, bgcolor: 'grey.100' }}>
        <Box sx={{ position: 'absolute', inset: 0, borderRadius: 'inherit' }}>
          <CoverPicture src={collection.thumbnail?.uri} />
        </Box>
        {shownNftSetting(collection) && (
          <Icons.Nft filledColor titleAccess="NFT" sx={{ position: 'absolute', right: 4, bottom: 4 }} />
        )}
      </Box>
      <Stack sx={{ flex: 1, minWidth: 0, gap: 1, mr: -4 }}>
        <CollectionStatusChips {...collection} />
        <Typography variant="h6" component="h2" noWrap>
          {title}
        </Typography>
        <Typography variant="caption" color="textSecondary">
          {t('createdAt', { createdAt: collection.formattedCreatedAt })}
          <br />
          {t('numberRegisteredItems', { itemCount: collection.itemCount ?? 0 })}
        </Typography>
      </Stack>
    </ConsoleCard>
  )
}

export const ConsoleCollectionRowSkeleton = () => (
  <ConsoleCard>
    <Skeleton variant="rounded" sx={picture} />
    <Box sx={{ flex: 1 }}>
      <Skeleton width="80%" />
      <Skeleton width="50%" />
    </Box>
  </ConsoleCard>
)
