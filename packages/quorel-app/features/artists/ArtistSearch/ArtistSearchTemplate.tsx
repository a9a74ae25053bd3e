import Stack from '@mui/material/Stack'
import { Button, Search } from 'quorel-ui'
import { GlobalTabPage } from '#/components/layout/GlobalTabPage'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { createSearchClient } from '#/shell/search/searchClient'
import { searchFilters, searchIndexNames } from '#/shell/search/searchRecords'
import { useHostedSearch } from '#/shell/search/useHostedSearch'
import { ArtistGrid, type ArtistHit } from '../ArtistGrid'
import type { useArtistSearch } from './useArtistSearch'

const searchClient = createSearchClient()

export function ArtistSearchTemplate({ state }: Pick<ViewProps<typeof useArtistSearch>, 'state'>) {
  const { t } = useTranslator('artistSearch')
  const [query, setQuery] = useVisitState('query', '')
  const artists = useHostedSearch<ArtistHit>(searchClient, {
    indexName: searchIndexNames.organizationArtists,
    filters: searchFilters.organizationId,
    query,
  })
  return (
    <GlobalTabPage margin viewer={state}>
      <Stack direction="row" spacing={3} sx={{ alignItems: 'center', py: 4 }}>
        <Search
          fullWidth
          size="small"
          placeholder={t('searchPlaceholder')}
          value={query}
          onChange={({ target }) => setQuery(target.value)}
        />
        <Button variant="text" href={generatePath(routes.GlobalArtist)} sx={{ flexShrink: 0, px: 0 }}>
          {t('cancel')}
        </Button>
      </Stack>
      <ArtistGrid {...artists} small />
    </GlobalTabPage>
  )
}
