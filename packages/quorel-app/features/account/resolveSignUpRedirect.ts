import type { ApolloClient } from '@apollo/client'
import { LoginDocument } from '#/api/operations/account.generated'
import { choosePurchaseStep } from '#/components/customer/choosePurchaseStep'
import { getUserInfoRegisterRedirect, setRedirectAfterLogin } from '#/shell/device/preferences'

/**
 * Looks up the new user and stores the path of a waiting purchase. Runs between the sign-in and its
 * publication, so that the guards know the path.
 */
export async function resolveSignUpRedirect(client: ApolloClient) {
  const { data } = await client.query({ query: LoginDocument, fetchPolicy: 'network-only' })
  const user = data?.user
  const path = choosePurchaseStep(await getUserInfoRegisterRedirect(), user)
  if (path) await setRedirectAfterLogin(path)
  return { user, path }
}
