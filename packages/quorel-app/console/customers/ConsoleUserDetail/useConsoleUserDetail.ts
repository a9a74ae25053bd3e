import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { findMembershipProduct } from '#/console/shared/memberships/membershipProducts'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleUserDetailDocument, FetchConsoleUserDetailDocument } from './ConsoleUserDetail.generated'

export const useConsoleUserDetail = createPageHook(() => {
  const { userId = '' } = useRouteNavigation().router.query
  const query = useQuery(ConsoleUserDetailDocument, { variables: { userId } })
  const customer = query.data?.artistCustomer
  const asCustomer = useLoaded(query, (data) => data.artistCustomer?.user)

  // Somebody who is no customer still has a profile.
  const isStranger = asCustomer.status === 'missing'
  const profile = useQuery(FetchConsoleUserDetailDocument, { variables: { userId }, skip: !isStranger })
  const asStranger = useLoaded(profile, (data) => data.user)

  const membership = customer?.patron ?? null
  const planId = membership?.subscription?.planId
  return {
    state: {
      user: isStranger ? asStranger : asCustomer,
      membership,
      product: (planId && findMembershipProduct(query.data?.artist, planId)) || null,
      orderCount: customer?.purchaseCount ?? 0,
      unusedTicketCount: customer?.ticketUnusedCount ?? 0,
      isFollower: !!customer?.follower,
    },
    actions: {},
  }
})
