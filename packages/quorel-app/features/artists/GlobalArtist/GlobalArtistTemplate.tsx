import Avatar from '@mui/material/Avatar'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import { SectionBox } from '#/components/layout/boxes'
import { GlobalTabPage } from '#/components/layout/GlobalTabPage'
import type { ViewProps } from '#/components/page'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { generatePath, routes } from '#/shell/navigation/routes'
import { createSearchClient } from '#/shell/search/searchClient'
import { searchFilters, searchIndexNames } from '#/shell/search/searchRecords'
import { useHostedSearch } from '#/shell/search/useHostedSearch'
import { ArtistGrid, ArtistGridSkeleton, type ArtistHit } from '../ArtistGrid'
import type { useGlobalArtist } from './useGlobalArtist'

const searchClient = createSearchClient()
const avatar = { width: 64, height: 64 }

export function GlobalArtistTemplate({ state }: Pick<ViewProps<typeof useGlobalArtist>, 'state'>) {
  const { t } = useTranslator('globalArtist')
  const artists = useHostedSearch<ArtistHit>(searchClient, {
    indexName: searchIndexNames.organizationArtists,
    filters: searchFilters.organizationId,
  })
  return (
    <GlobalTabPage
      title={t('title')}
      viewer={state.viewer}
      right={
        <IconButton.Search aria-label={t('common:artistSearch')} href={generatePath(routes.ArtistSearch)} />
      }
    >
      {(state.user || state.loading) && (
        <HomeListSection
          title={t('following')}
          items={itemsOf(state.followees)}
          loading={state.loading}
          LoadingComponent={() => <Skeleton variant="circular" {...avatar} />}
          spacing={4}
          cardWidth={avatar.width}
          renderItem={({ artist }) => (
            <ButtonBase
              href={generatePath(routes.ArtistTop, { artistId: artist?.id ?? '' })}
              sx={{ borderRadius: '50%' }}
            >
              <Avatar
                src={artist?.avatar?.smallUri ?? undefined}
                alt={artist?.displayName ?? ''}
                sx={avatar}
              />
            </ButtonBase>
          )}
          sx={{ pt: 4, pb: 7 }}
        />
      )}
      <SectionBox sx={{ px: 5, pt: state.user || state.loading ? 0 : 4, pb: 7 }}>
        <Typography variant="h3" component="h2" sx={{ mb: 3 }}>
          {t('artist')}
        </Typography>
        {state.loading ? <ArtistGridSkeleton /> : <ArtistGrid {...artists} />}
      </SectionBox>
    </GlobalTabPage>
  )
}
