import { useMutation, useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { findMembershipProduct, planIdsOf } from '#/console/shared/memberships/membershipProducts'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import type { MembershipTexts } from '../membershipForm/membershipValues'
import { ConsoleMembershipEditDocument, UpdateSubscriptionDocument } from './ConsoleMembershipEdit.generated'

export const useConsoleMembershipEdit = createPageHook(() => {
  const artistId = useConsoleArtistId()
  const { planId = '' } = useRouteNavigation().router.query
  const [firstPlanId] = planIdsOf(planId)
  const product = useLoaded(useQuery(ConsoleMembershipEditDocument), ({ artist }) =>
    findMembershipProduct(artist, firstPlanId),
  )
  const [update] = useMutation(UpdateSubscriptionDocument)

  function onSubmit(texts: MembershipTexts) {
    const productId = product.data?.productId
    const target = productId ? { productId } : { planId: firstPlanId }
    return update({ variables: { artistId, inputs: { ...target, ...texts } } })
  }

  return { state: { planId, product }, actions: { onSubmit } }
})
