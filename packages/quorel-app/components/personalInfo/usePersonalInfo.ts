import type { ApolloCache } from '@apollo/client'
import { useMutation, useQuery } from '@apollo/client/react'
import { PersonalInfoDocument, UpdateUserDeliveryInfoDocument } from '#/api/operations/profile.generated'
import { useLoaded } from '#/shell/data/useLoaded'
import { type PersonalInfoValues, personalInfoInput } from './personalInfoValues'

// No answer brings the memberships, each of which says by itself that it waits for the information.
function settleMemberships(cache: ApolloCache) {
  for (const id of Object.keys(cache.extract() as object))
    if (id.startsWith('Patron:')) cache.modify({ id, fields: { isPersonalInformationRequired: () => false } })
}

/** The user's customer record, for the settings page and the members' form. */
export function usePersonalInfo() {
  const query = useQuery(PersonalInfoDocument)
  const [update] = useMutation(UpdateUserDeliveryInfoDocument)
  const { data, error } = useLoaded(query)

  function settle(user?: { isMembershipPersonalInformationRequired: boolean | null } | null) {
    if (user?.isMembershipPersonalInformationRequired === false) settleMemberships(query.client.cache)
  }

  return {
    user: data?.user,
    paymentSource: data?.paymentSource ?? null,
    error,
    async save(values: PersonalInfoValues) {
      const saved = (await update({ variables: personalInfoInput(values) })).data?.updateUserDeliveryInfo
      settle(saved)
      return saved
    },
    /** Follows a good code, which may have completed the record. The code holds even if this fails. */
    async refresh() {
      const answer = await query.refetch().catch(() => undefined)
      settle(answer?.data?.user)
    },
  }
}
