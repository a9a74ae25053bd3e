import type { PersonalInformationRequirement } from '#/api/enumerations/items'
import type { PersonalInfoFragment } from '#/api/fragments/users.generated'
import { type Customer, missingRequirements } from '#/components/customer/missingRequirements'

export type Buyer = Pick<
  PersonalInfoFragment,
  'fullName' | 'phoneNumber' | 'formattedPhoneNumber' | 'isPhoneNumberVerified' | 'address'
>

const askedByTheStore = ['full_name', 'phone_number', 'address']

/** What a buyer still owes of what the store has forms for. */
export const missingOfBuyer = (
  requirements: readonly PersonalInformationRequirement[],
  buyer: Customer | null | undefined,
) => missingRequirements(requirements, buyer).filter((missing) => askedByTheStore.includes(missing))
