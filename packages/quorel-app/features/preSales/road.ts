import type { EventStatus } from '#/api/enumerations/events'
import type { PersonalInformationRequirement } from '#/api/enumerations/items'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import { type Customer, missingRequirements } from '#/components/customer/missingRequirements'
import type { PreSaleApplicationInput } from '#/shell/device/preferences'
import { generatePath, routes } from '#/shell/navigation/routes'

/** Both kinds of sale go detail → customer → code → address → confirmation, past whatever isn't needed. */
export const roads = {
  [PreSaleType.FirstComeFirstServed]: {
    terms: 'firstComeFirstServed',
    detail: routes.FirstComeFirstServedDetail,
    confirmation: routes.FirstComeFirstServedConfirmation,
  },
  [PreSaleType.Lottery]: {
    terms: 'lottery',
    detail: routes.LotteryDetail,
    confirmation: routes.LotteryConfirmation,
  },
} as const

type Requirements = readonly PersonalInformationRequirement[] | null | undefined
type Terms = { personalInformationRequirements?: Requirements } | null
/** A step knows what it has just saved. */
type User = Partial<Customer> | null | undefined

export const kindOf = (application: PreSaleApplicationInput | null) =>
  application?.isFirstComeFirstServed ? PreSaleType.FirstComeFirstServed : PreSaleType.Lottery

export const requirementsOf = (
  kind: PreSaleType,
  preSale: { firstComeFirstServed?: Terms; lottery?: Terms } | null | undefined,
) => preSale?.[roads[kind].terms]?.personalInformationRequirements

/** Where the way back from a sale's page leads when there is no page to go back to. */
export const eventPathOf = (event?: { id: string; status: EventStatus | null } | null) =>
  event?.status === 'published' ? generatePath(routes.TavrineEventDetail, { eventId: event.id }) : undefined

const isProfileInputRequired = (requirements: Requirements, user: User) =>
  missingRequirements(requirements, user).some((missing) => missing !== 'address')

const isAddressInputRequired = (requirements: Requirements, user: User) =>
  missingRequirements(requirements, user).includes('address')

/** The route that an applicant opens next; it takes the `preSaleId`. */
export function nextStep(kind: PreSaleType, requirements: Requirements, user: User) {
  if (isProfileInputRequired(requirements, user)) return routes.LotteryUserInfo
  return isAddressInputRequired(requirements, user) ? routes.LotteryDeliveryInfo : roads[kind].confirmation
}
