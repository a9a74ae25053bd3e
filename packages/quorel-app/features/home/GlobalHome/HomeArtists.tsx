import Avatar from '@mui/material/Avatar'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Fade } from 'quorel-ui'
import { styleMixins } from '#/components/layout/styleMixins'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { createSearchClient } from '#/shell/search/searchClient'
import { searchFilters, searchIndexNames } from '#/shell/search/searchRecords'
import { useHostedSearch } from '#/shell/search/useHostedSearch'
import { arrangeArtists } from './arrangeArtists'

type ArtistHit = { displayName?: string | null; avatar?: { smallUri?: string; uri?: string } | null }

const searchClient = createSearchClient()
const picture = { width: 64, height: 64 }

interface HomeArtistsProps {
  loading: boolean
  topDisplayArtistIds: readonly string[] | null
  blockedUsers: readonly string[]
}

export function HomeArtists({ loading, ...choice }: HomeArtistsProps) {
  const { t } = useTranslator('globalHome')
  const search = useHostedSearch<ArtistHit>(searchClient, {
    indexName: searchIndexNames.organizationArtists,
    filters: searchFilters.topDisplayArtists(choice.topDisplayArtistIds),
    skip: loading,
  })
  if (search.failed) return null
  return (
    <HomeListSection
      title={t('artistLabel')}
      loading={loading || search.loading}
      loadingItemLength={8}
      LoadingComponent={ArtistSkeleton}
      items={arrangeArtists(search.items, choice)}
      spacing={4}
      cardWidth={picture.width}
      renderItem={({ id, displayName, avatar }) => (
        <Fade>
          <ButtonBase
            href={generatePath(routes.ArtistTop, { artistId: id })}
            sx={{ flexDirection: 'column', gap: 1, width: 64, borderRadius: 2 }}
          >
            <Avatar src={avatar?.smallUri ?? avatar?.uri} alt="" sx={picture} />
            <Typography
              variant="caption"
              component="span"
              sx={{ width: 1, textAlign: 'center', ...styleMixins.lineCamp(1) }}
            >
              {displayName}
            </Typography>
          </ButtonBase>
        </Fade>
      )}
    />
  )
}

const ArtistSkeleton = () => (
  <Stack sx={{ width: 64, alignItems: 'center', gap: 1 }}>
    <Skeleton variant="circular" {...picture} />
    <Skeleton width="75%" height={16} sx={{ transform: 'none' }} />
  </Stack>
)
