import type { PersonalInformationRequirement } from '#/api/enumerations/items'

type Text = string | null

export interface Address {
  postalCode?: Text
  prefecture?: Text
  city?: Text
  line1?: Text
  line2?: Text
}

/** What the service knows of a buyer. */
export interface Customer {
  fullName?: Text
  phoneNumber?: Text
  isPhoneNumberVerified?: boolean | null
  address?: Address | null
  gender?: Text
  birthday?: number | string | null
}

const isGiven: Record<PersonalInformationRequirement, (user: Customer) => unknown> = {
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
  user: Customer | null | undefined,
) => (requirements ?? []).filter((requirement) => !isGiven[requirement](user ?? {}))
