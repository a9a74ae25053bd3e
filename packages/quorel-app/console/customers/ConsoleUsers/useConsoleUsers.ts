/*
 * Holds the state of the customer list: the current search, the paged result, the CSV export and
 * the tracking of searches without a result. A submitted search is stored as visit state and sent
 * to the list in the same step. How the list refreshes depends on whether the default search is in
 * force.
 */
import { useEffect, useEffectEvent } from 'react'
import { ArtistCustomerDetailFragmentDoc } from '#/api/fragments/business.generated'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useCsvExport } from '#/console/shared/useCsvExport'
import { useTranslator } from '#/i18n/useTranslator'
import type { OrderBy } from '#/schema/types.generated'
import { usePagedList } from '#/shell/data/usePagedList'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useTrackWithKey } from '#/shell/services/analytics'
import {
  ArtistExportCustomersCsvDocument,
  ConsoleUsersDocument,
  FetchNewConsoleUsersDocument,
} from './ConsoleUsers.generated'

export type CustomerSearch = { searchTerm: string; orderBy: OrderBy }

/**
 * `loading` below compares with this very object, so it must be passed on as it is; an equal copy
 * would not count as the first search.
 */
export const everybody: CustomerSearch = { searchTerm: '', orderBy: 'desc' }
const pageInput = { limit: 20 }

/**
 * Describes the query for newly arrived customers. It is used only with an empty term and the
 * default order, so its variables and list arguments are those of `everybody`.
 */
const twin = {
  query: FetchNewConsoleUsersDocument,
  variables: { ...everybody, pageInput },
  fields: [
    {
      fieldName: 'artistCustomers',
      fragment: ArtistCustomerDetailFragmentDoc,
      fragmentName: 'ArtistCustomerDetail',
      listArguments: everybody,
    },
  ],
}

export const useConsoleUsers = createPageHook(() => {
  const { t } = useTranslator('consoleUsers')
  const artistId = useConsoleArtistId()
  const track = useTrackWithKey()
  const [search, setSearch] = useVisitState('search', everybody)
  const users = usePagedList({
    query: ConsoleUsersDocument,
    variables: { ...search, pageInput },
    list: (data) => data.artistCustomers,
    nextPage: (cursor) => ({ pageInput: { ...pageInput, cursor } }),
    // In any other list, whoever is new may belong further down.
    refresh: search.searchTerm || search.orderBy !== everybody.orderBy ? 'inPlace' : twin,
  })
  const { exportCsv, busy } = useCsvExport(
    ArtistExportCustomersCsvDocument,
    (data) => data.artistExportCustomersCsv?.csvUrl,
    { success: t('downloadCsvSuccess'), missing: t('downloadCsvError') },
  )

  // Holds the search that found nobody, and is `undefined` while loading or when there are rows.
  // As the effect's only dependency it gives one event per fruitless search object, not one per
  // render.
  const fruitless = users.data && !users.loading && !users.items.length ? search : undefined
  // An effect event reads the latest `artistId` and `track` without making them dependencies, so a
  // change in either doesn't send the event again.
  const onNobody = useEffectEvent(() => track('impression_noData', { artistId, name: 'customerSearch' }))
  useEffect(() => {
    if (fruitless) onNobody()
  }, [fruitless])

  return {
    state: {
      users,
      search,
      // Only the first load: the form must stay while its own search is on its way.
      loading: search === everybody && !users.data && !users.failed,
      downloadingCsv: busy,
      haveSearchTermValue: !!search.searchTerm,
    },
    actions: {
      // `search` keeps its old value until the next render, so the reload gets the submitted
      // values themselves. It carries no cursor and thus starts from the first page.
      onSubmit(values: CustomerSearch) {
        setSearch(values)
        users.reload({ ...values, pageInput })
      },
      // The wrapper keeps the button's click event from being passed to `exportCsv` as an
      // argument.
      onDownloadCsv: () => exportCsv(),
    },
  }
})
