import { CombinedGraphQLErrors } from '@apollo/client/errors'
import { useQuery } from '@apollo/client/react'
import { HasItemUserItemDetailDocument } from '#/api/operations/owned-items.generated'
import { isTradeBlocked } from '#/components/items/itemRecords'
import { applySkuToItem, applySkuToOwnedItem } from '#/components/items/sku'
import { usePromptForVisitor } from '#/components/login/usePromptForVisitor'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import { UserItemDetailDocument, UserItemDetailForGuestDocument } from './UserItemDetail.generated'

export const useUserItemDetail = createPageHook(() => {
  const { userId = '', itemId = '', skuId } = useRouteNavigation().router.query
  const { user: viewer, loading: isIdentifying } = useCurrentUser()
  const isSigned = !!viewer?.isSigned
  usePromptForVisitor()

  const signed = useQuery(UserItemDetailDocument, {
    variables: { itemId, userId, uid: userId },
    skip: !isSigned,
  })
  const guest = useQuery(UserItemDetailForGuestDocument, {
    variables: { id: itemId, userId },
    skip: isSigned || isIdentifying,
  })
  const own = useQuery(HasItemUserItemDetailDocument, {
    variables: { itemId, userId: viewer?.uid },
    skip: !isSigned,
  })

  // Without an answer on the viewer's own holding the card would be drawn as not held. The service may refuse to name
  // one that isn't there.
  const isOwnKnown = !!own.data || CombinedGraphQLErrors.is(own.error)
  const held = useLoaded(
    {
      data: isOwnKnown ? signed.data : undefined,
      error: signed.error ?? (isOwnKnown ? undefined : own.error),
      loading: signed.loading || own.loading,
    },
    ({ user, portfolio }) => {
      const item = applySkuToOwnedItem(portfolio, skuId)?.item
      return user && item && { user, item }
    },
  )
  const seen = useLoaded(
    guest,
    ({ user, item }) => user && item && { user, item: applySkuToItem(item, skuId) },
  )
  const holding = isSigned ? signed.data?.portfolio : undefined

  return {
    state: {
      userId,
      itemId,
      detail: isSigned ? held : seen,
      hasItem: isSigned && !!own.data?.portfolio,
      disabledTrade: isTradeBlocked(holding) || !!holding?.item?.sku,
      posessionNumber: applySkuToOwnedItem(holding, skuId)?.number ?? 0,
    },
    actions: {},
  }
})
