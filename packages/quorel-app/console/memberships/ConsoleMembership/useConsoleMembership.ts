import { useMutation, useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { membershipProducts } from '#/console/shared/memberships/membershipProducts'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useMessage } from '#/i18n/messages'
import { useLoaded } from '#/shell/data/useLoaded'
import { useMemberExport } from '../useMemberExport'
import {
  ConsoleMembershipDocument,
  UpdateSubscriptionRequiredPersonalInformationDocument,
} from './ConsoleMembership.generated'

const productLimit = 3
const noSubscription = { __typename: 'MembershipSubscription', plans: null, products: null }

export const useConsoleMembership = createPageHook(() => {
  const { showError } = useMessage()
  const artistId = useConsoleArtistId()
  const query = useQuery(ConsoleMembershipDocument, { variables: { artistId }, skip: !artistId })
  const artist = useLoaded(query, (data) => data.artist)
  const products = membershipProducts(artist.data)
  const requirePersonalInformation = !!artist.data?.subscription?.requirePersonalInformation
  const [updateRequirement] = useMutation(UpdateSubscriptionRequiredPersonalInformationDocument)
  const exportMembers = useMemberExport()

  async function onChangeRequirePersonalInformation() {
    if (!artist.data) return
    const isRequired = !requirePersonalInformation
    const subscription = {
      ...(artist.data.subscription ?? noSubscription),
      requirePersonalInformation: isRequired,
    }
    try {
      await updateRequirement({
        variables: { isRequired },
        optimisticResponse: {
          updateSubscriptionRequirePersonalInformation: { ...artist.data, subscription },
        },
      })
    } catch (error) {
      showError(error)
      // If only the answer was lost, the service has switched.
      await query.refetch().catch(() => {})
    }
  }

  return {
    state: {
      artist,
      products,
      requirePersonalInformation,
      canAdd: !!artist.data && !query.loading && products.length < productLimit,
    },
    actions: { onChangeRequirePersonalInformation, onExportCsv: () => exportMembers(products) },
  }
})
