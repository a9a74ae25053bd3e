import type { ApolloClient } from '@apollo/client'
import { LoginDocument, type LoginQuery } from '#/api/operations/account.generated'
import {
  getUserInfoRegisterRedirect,
  setRedirectAfterLogin,
  type UserInfoRedirect,
} from '#/shell/device/preferences'
import { routes } from '#/shell/navigation/routes'

type Customer = LoginQuery['user'] | undefined

/** Where a purchase that waits for a sign-in goes on: first to what it still has to know of the user. */
export function choosePurchaseStep(purchase: Partial<UserInfoRedirect>, user: Customer): string | null {
  if (!purchase.direction) return null
  if (purchase.phoneNumber && !(user?.phoneNumber && user.isPhoneNumberVerified)) return routes.StoreUserInfo
  if (purchase.address && !user?.address?.fullAddress) return routes.StoreDeliveryInfo
  return purchase.direction
}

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
