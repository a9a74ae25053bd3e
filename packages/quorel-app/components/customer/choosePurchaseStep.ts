import type { UserInfoRedirect } from '#/shell/device/preferences'
import { routes } from '#/shell/navigation/routes'
import { type Customer, missingRequirements } from './missingRequirements'

/** Where a purchase that waits goes on: first to what it still has to know of the user. Null when none waits. */
export function choosePurchaseStep(purchase: Partial<UserInfoRedirect>, user: Customer | null | undefined) {
  if (!purchase.direction) return null
  const missing = missingRequirements(['phone_number', 'address'], user)
  if (purchase.phoneNumber && missing.includes('phone_number')) return routes.StoreUserInfo
  if (purchase.address && missing.includes('address')) return routes.StoreDeliveryInfo
  return purchase.direction
}
