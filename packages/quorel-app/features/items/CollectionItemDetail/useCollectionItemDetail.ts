import { useQuery } from '@apollo/client/react'
import { useEffect, useEffectEvent, useState } from 'react'
import { HasItemUserItemDetailDocument } from '#/api/operations/owned-items.generated'
import { ownedItemPath } from '#/components/items/itemPaths'
import { usePromptForVisitor } from '#/components/login/usePromptForVisitor'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import { CollectionItemDetailDocument, TradableUsersDocument } from './CollectionItemDetail.generated'
import { tradableCount } from './TradableUsersPanel'

const limit = 100

export const useCollectionItemDetail = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { itemId = '', collectionId = '' } = router.query
  const { user } = useCurrentUser()
  const track = useTrackWithKey()
  const [step, setStep] = useState<'detail' | 'tradableUsers'>('detail')

  const item = useLoaded(
    useQuery(CollectionItemDetailDocument, { variables: { itemId } }),
    (data) => data.item,
  )

  // Never a stored answer: the item may have been traded away since.
  const ownership = useLoaded(
    useQuery(HasItemUserItemDetailDocument, {
      variables: { itemId, userId: user?.uid },
      fetchPolicy: 'no-cache',
      skip: !user?.isSigned,
    }),
  )
  const isOwned = !!ownership.data?.portfolio?.id
  const mayBeOwned = isOwned || (!!user?.isSigned && ownership.status === 'loading')
  const leave = useEffectEvent(() => router.replace(ownedItemPath({ id: itemId })))
  useEffect(() => {
    if (isOwned) leave()
  }, [isOwned])

  usePromptForVisitor()

  const tradableUsers = usePagedList({
    query: TradableUsersDocument,
    variables: { itemId, pageInput: { limit } },
    skip: step !== 'tradableUsers',
    list: (data) => data.item?.tradableUsers,
    nextPage: (cursor) => ({ pageInput: { cursor, limit } }),
    keep: ({ serials }) => tradableCount(serials) > 0,
    onCompleted: ({ item }) => {
      if (!item?.tradableUsers?.edges?.length)
        track('impression_noData', { itemId: item?.id ?? '#', name: 'tradableUsers' })
    },
  })

  function goTo(next: typeof step) {
    setStep(next)
    scrollTo(0, 0)
  }

  return {
    state: {
      itemId,
      collectionId,
      step,
      item: mayBeOwned ? ({ status: 'loading' } as typeof item) : item,
      artistId: item.data?.issuedArtist?.id,
      tradableUsers: tradableUsers.items,
      paging: tradableUsers.paging,
    },
    actions: {
      onGetTradableUsers() {
        track('click_tradableUsers', { itemId })
        goTo('tradableUsers')
      },
      onCloseTradableUsers: () => goTo('detail'),
    },
  }
})
