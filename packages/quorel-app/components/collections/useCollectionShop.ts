import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient, useFragment } from '@apollo/client/react'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useShare } from '#/components/sharing/shareContent'
import type { SoldItem } from '#/components/store/storeItem'
import { useMessage } from '#/i18n/messages'
import type { PageInput } from '#/schema/types.generated'
import type { Connection } from '#/shell/data/connection'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useAnalytics, useTrackWithKey } from '#/shell/services/analytics'
import { storeItemEntry } from '#/shell/services/analyticsItems'
import { type ShopCollectionFragment, ShopCollectionFragmentDoc } from './shopCollection.generated'

interface ShopAnswer {
  /** Guests have none. */
  userCartCount?: number | null
  collection:
    | (ShopCollectionFragment & {
        collectionItems: Connection<{ item: SoldItem | null } | Record<PropertyKey, never>> | null
      })
    | null
}

type ShopVariables = {
  collectionId: string
  collectionItemsLabel?: string
  collectionItemsFirstLabel?: boolean
  pageInput?: PageInput
  publishedOnly?: boolean
}

/** How an event names the list, and the artist of its items. */
type ReportedList = { id: string; artistId?: string | null }

interface ShopOptions {
  query: TypedDocumentNode<ShopAnswer, ShopVariables>
  variables: Pick<ShopVariables, 'collectionId' | 'publishedOnly'>
  /** The page's own path, and what follows the collection's title when it is shared. */
  share: { path: string; titleSuffix?: string }
  events: (collection: ShopCollectionFragment) => {
    listName: string
    viewed: ReportedList
    selected: ReportedList
    share: { artistId?: string | null; name: string; methodName: string }
  }
  /** Each item is reported as looked at, a page at a time as the fan comes to it. */
  reportsItems?: boolean
}

const limit = 12

/** A collection on sale, in a store or at an event, for `CollectionShop`. Each label has its own list. */
export function useCollectionShop({ query, variables, share, events, reportsItems }: ShopOptions) {
  const { collectionId } = variables
  const client = useApolloClient()
  const { analytics } = useAnalytics()
  const track = useTrackWithKey()
  const { showError } = useMessage()
  const sharePage = useShare(share.path)
  const [tab, setTab] = useVisitState('tab', { index: 0, label: '' })

  const firstTab = { ...variables, collectionItemsFirstLabel: true, pageInput: { limit } }
  const grid = usePagedList({
    query,
    variables: tab.index
      ? { ...firstTab, collectionItemsFirstLabel: false, collectionItemsLabel: tab.label }
      : firstTab,
    list: (data) => data.collection?.collectionItems,
    nextPage: (cursor) => ({ pageInput: { limit, cursor } }),
    refresh: 'inPlace',
    // Most answers hold hidden items too, and so may a list that another page has stored.
    keep: ({ item }) => item?.isPublished !== false,
  })
  const items = grid.items.flatMap(({ item }) => item ?? [])

  // All above the grid stays while another tab is fetched.
  const data = grid.data ?? (tab.index ? client.readQuery({ query, variables: firstTab }, true) : undefined)
  const page = useLoaded({ ...grid, data: data ?? undefined }, ({ collection }) => collection)
  const collection = page.data
  const { data: stored } = useFragment({
    fragment: ShopCollectionFragmentDoc,
    from: { __typename: 'Collection', id: collectionId },
  })

  function report(event: string, list: 'viewed' | 'selected', reported: SoldItem[]) {
    if (!collection) return
    const { listName, [list]: named } = events(collection)
    analytics?.track(event, {
      item_list_id: named.id,
      item_list_name: listName,
      items: reported.map((item) => storeItemEntry(item, { page: 1, artistId: named.artistId })),
    })
  }
  const reportView = useEffectEvent(() => report('view_item_list', 'viewed', items))
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the collection is known
  useEffect(() => reportView(), [collection?.id])

  // A further page is there long before anybody sees it.
  const [reached, setReached] = useState({ tab: tab.index, count: Math.max(limit, items.length) })
  if (reached.tab !== tab.index) setReached({ tab: tab.index, count: Math.max(limit, items.length) })
  const looked = useRef(new Set<string>())
  const seen = reportsItems ? items.slice(0, reached.count) : []
  const reportItems = useEffectEvent(() => {
    for (const item of seen) {
      if (looked.current.has(item.id)) continue
      looked.current.add(item.id)
      analytics?.track('view_item', {
        currency: 'JPY',
        value: item.price,
        items: [storeItemEntry(item, { page: 1, artistId: item.issuedArtist?.id })],
      })
    }
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: another tab's items are looked at anew
  useEffect(() => looked.current.clear(), [tab.index])
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever there are more
  useEffect(() => reportItems(), [seen.length, tab.index, analytics])

  async function onClickShare() {
    if (!collection) return
    const { artistId, name, methodName } = events(collection).share
    track('click_share', { artistId, collectionId, name })
    const title = [collection.title, share.titleSuffix].filter(Boolean).join(' | ')
    try {
      const text = collection.description ?? ''
      const isShared = await sharePage({ title, text })
      if (isShared) track('click_shareMethod', { artistId, collectionId, name: methodName })
    } catch (error) {
      showError(error)
    }
  }

  return {
    state: {
      page,
      /** The card that led here has brought these already. */
      artistId: stored.artistId ?? undefined,
      imageUri: stored.thumbnail?.uri,
      userCartCount: data?.userCartCount ?? 0,
      tab: tab.index,
      items,
      paging: {
        ...grid.paging,
        unseen: { has: (id: string) => items[reached.count]?.id === id },
        onSeen: () => setReached({ ...reached, count: reached.count + limit }),
      },
    },
    actions: {
      onChangeLabel: (index: number) => setTab({ index, label: collection?.labels?.[index]?.name ?? '' }),
      onSelectItem: (item: SoldItem) => report('select_item', 'selected', [item]),
      onClickShare,
    },
  }
}
