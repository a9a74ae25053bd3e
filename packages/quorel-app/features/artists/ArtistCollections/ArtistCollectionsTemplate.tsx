import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { ArtistCollectionList } from './ArtistCollectionList'
import type { useArtistCollections } from './useArtistCollections'

type Props = ReturnType<typeof useArtistCollections>

export function ArtistCollectionsTemplate({
  state,
  onFetchMoreArtistCollection,
}: { state: Props['state'] } & Props['actions']) {
  const { t } = useTranslator(['artistCollections'])
  const title = useRouteTitle()
  return (
    <Box component="main" sx={{ maxWidth: 600, mx: 'auto', px: 2.5 }}>
      <title>{[title, state.artistName].filter(Boolean).join(' ')}</title>
      <Typography component="h1" variant="h5" sx={{ py: 2 }}>
        {t('title')}
      </Typography>
      <ArtistCollectionList
        userCollections={state.userCollections}
        loading={state.loading}
        artistId={state.artistId}
        hasNextPage={state.hasNextPage}
        onFetchMore={onFetchMoreArtistCollection}
      />
    </Box>
  )
}
