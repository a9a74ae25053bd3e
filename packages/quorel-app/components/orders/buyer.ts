import type { PersonalInformationRequirement } from '#/api/enumerations/items'
import { type Address, type Customer, missingRequirements } from '#/components/customer/missingRequirements'

export interface Buyer extends Customer {
  formattedPhoneNumber?: string | null
  address?: (Address & { fullAddress?: string | null }) | null
}

const askedByTheStore = ['full_name', 'phone_number', 'address']

/** What a buyer still owes of what the store has forms for. */
export const missingOfBuyer = (
  requirements: readonly PersonalInformationRequirement[],
  buyer: Customer | null | undefined,
) => missingRequirements(requirements, buyer).filter((missing) => askedByTheStore.includes(missing))
