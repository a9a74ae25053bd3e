import type { PersonalInformationRequirement } from '#/api/enumerations/items'
import type { UserDeliveryDetailFragment } from '#/api/fragments/users.generated'

type Stored = UserDeliveryDetailFragment

/** What the service knows of a buyer. The store has no forms for the last two, and doesn't ask for them. */
export type Customer = Pick<Stored, 'fullName' | 'phoneNumber' | 'isPhoneNumberVerified' | 'address'> & {
  gender?: Stored['gender']
  /** A text where it has just been sent. */
  birthday?: Stored['birthday'] | string
}

export type Address = NonNullable<Customer['address']>

const isGiven: Record<PersonalInformationRequirement, (user: Partial<Customer>) => unknown> = {
  full_name: (user) => user.fullName,
  phone_number: (user) => user.phoneNumber && user.isPhoneNumberVerified,
  address: ({ address }) => address?.postalCode && address.prefecture && address.city && address.line1,
  gender: (user) => user.gender,
  // The first day of 1970 is a birthday too.
  birthday: ({ birthday }) => birthday || birthday === 0,
}

/** What a buyer still owes. A phone number counts once it is verified. */
export const missingRequirements = (
  requirements: readonly PersonalInformationRequirement[] | null | undefined,
  user: Partial<Customer> | null | undefined,
) =>
  // What only a newer client can ask for is left to the service.
  (requirements ?? []).filter((requirement) => requirement in isGiven && !isGiven[requirement](user ?? {}))
