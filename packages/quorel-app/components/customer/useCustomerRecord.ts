import { useApolloClient } from '@apollo/client/react'
import { UserDeliveryInfoDocument } from '#/api/operations/profile.generated'
import type { Loaded } from '#/shell/data/useLoaded'

/** An address only makes sense as a whole. */
export const wholeAddress = [['postalCode', 'prefecture', 'city', 'line1', 'line2']] as const

/** The signed-in user as a form's record, whichever query has brought them: any answer updates all. */
export function useCustomerRecord<User>(user: User | null | undefined): Loaded<User> {
  const client = useApolloClient()
  const askAgain = () => client.query({ query: UserDeliveryInfoDocument, fetchPolicy: 'network-only' })
  return user ? { status: 'ready', data: user, askAgain } : { status: 'loading' }
}
