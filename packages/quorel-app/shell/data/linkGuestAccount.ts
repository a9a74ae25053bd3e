import type { ApolloClient } from '@apollo/client'
import { LinkAnonymousAccountDocument } from '#/api/operations/account.generated'
import {
  getAnonymousUser,
  getUserInfoRegisterRedirect,
  removeAnonymousUser,
} from '#/shell/device/preferences'
import { guestCheckoutVar, linkingAnonymousAccountVar } from './sharedValues'

/** Moves a stored guest's belongings to the signed-in user. What fails stays stored for the next start. */
export async function linkGuestAccount(client: ApolloClient) {
  const { uid, displayName } = await getAnonymousUser()
  if (!uid) return
  linkingAnonymousAccountVar(true)
  try {
    // Before its answer, which may be lost.
    guestCheckoutVar((await getUserInfoRegisterRedirect()).direction)
    await client.mutate({
      mutation: LinkAnonymousAccountDocument,
      variables: { inputs: { guestUserId: uid, displayName } },
    })
    // A list of carts that was asked for before lacks the guest's.
    client.cache.evict({ fieldName: 'userCarts' })
    await removeAnonymousUser()
  } catch {
    // Nobody is held up by it.
  } finally {
    linkingAnonymousAccountVar(false)
  }
}
