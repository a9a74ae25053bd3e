import { useApolloClient, useFragment } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useShare } from '#/components/sharing/shareContent'
import { useMessage } from '#/i18n/messages'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import {
  CollectionDetailDocument,
  CollectionDetailForGuestDocument,
  type CollectionDetailQuery,
  CollectionHeadingFragmentDoc,
} from './CollectionDetail.generated'

const limit = 12

/** What the user holds of the collection. */
export type HeldCollection = NonNullable<NonNullable<CollectionDetailQuery['collection']>['userCollection']>

export const useCollectionDetail = createPageHook(() => {
  const { collectionId = '', userId } = useRouteNavigation().router.query
  const { user: account } = useCurrentUser()
  const client = useApolloClient()
  const track = useTrackWithKey()
  const { showError } = useMessage()
  const [tab, setTab] = useVisitState('tab', { index: 0, label: '' })

  const query = useAudienceDocument(CollectionDetailDocument, CollectionDetailForGuestDocument)
  const firstTab = { collectionId, userId, collectionItemsFirstLabel: true, pageInput: { limit } }
  const variables = tab.index
    ? { ...firstTab, collectionItemsFirstLabel: false, collectionItemsLabel: tab.label }
    : firstTab
  const grid = usePagedList({
    query,
    variables,
    list: (data) => data.collection?.collectionItems,
    nextPage: (cursor) => ({ pageInput: { limit, cursor } }),
    refresh: 'inPlace',
  })

  const { status } = useLoaded(grid, (data) => data.collection)

  // All above the grid stays while another tab is fetched.
  const data = grid.data ?? client.readQuery({ query, variables: firstTab }, true)
  const collection = data?.collection
  const { data: heading } = useFragment({
    fragment: CollectionHeadingFragmentDoc,
    from: { __typename: 'Collection', id: collectionId },
  })

  const sharePage = useShare(
    account?.isSigned
      ? generatePath(routes.UserCollectionDetail, { userId: userId ?? account.uid, collectionId })
      : generatePath(routes.CollectionDetail, { collectionId }),
  )
  const about = { artistId: collection?.artistId, collectionId, name: 'collectionDetail' }

  async function onClickShare() {
    track('click_share', about)
    const title = collection?.title ?? ''
    try {
      await sharePage({ title, text: collection?.description ?? '' })
      track('click_shareMethod', about)
    } catch (error) {
      showError(error)
    }
  }

  return {
    state: {
      loading: !data,
      isMissing: status === 'missing',
      collection,
      heading: collection ?? heading,
      user: data?.user,
      /** Set when the progress is another user's. */
      userId: data?.user?.id === account?.uid ? undefined : data?.user?.id,
      tab: tab.index,
      collectionItems: grid.items,
      paging: grid.paging,
    },
    actions: {
      onChangeLabel: (index: number) => setTab({ index, label: collection?.labels?.[index]?.name ?? '' }),
      onSelectItem: (itemId: string) => track('click_select', { ...about, itemId }),
      onClickShare,
    },
  }
})

/** Only a part of it until the page's own answer is there. */
export type CollectionHeading = NonNullable<ReturnType<typeof useCollectionDetail>['state']['heading']>
