import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { membershipProducts } from '#/console/shared/memberships/membershipProducts'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useCharge } from '#/shell/data/useCharge'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleMembershipDocument } from '../ConsoleMembership/ConsoleMembership.generated'
import type { MembershipValues } from '../membershipForm/membershipValues'
import { ArtistRegisterSubscriptionDocument } from './ConsoleMembershipCreate.generated'
import { findCreated } from './findCreated'

export const useConsoleMembershipCreate = createPageHook(() => {
  const { router } = useRouteNavigation()
  const artistId = useConsoleArtistId()
  const { data } = useQuery(ConsoleMembershipDocument, { variables: { artistId }, skip: !artistId })
  // No product can be deleted, so none may be made twice.
  const { charge } = useCharge(ArtistRegisterSubscriptionDocument, {
    keyed: false,
    next: routes.ConsoleMembership,
    async recover({ inputs }, ask) {
      const { artist } = await ask(ConsoleMembershipDocument, { artistId })
      return findCreated(inputs, membershipProducts(data?.artist), membershipProducts(artist))
    },
  })
  return {
    state: {},
    actions: {
      onSubmit: (inputs: MembershipValues) => charge({ inputs }),
      onCreated: () => router.replace(routes.ConsoleMembership),
    },
  }
})
