import type { Address, Customer } from './missingRequirements'

export type CustomerInfoValues = { fullName: string; phoneNumber: string }
export type AddressValues = Record<keyof Address, string>

export const toCustomerInfoValues = (user?: Customer | null): CustomerInfoValues => ({
  fullName: user?.fullName ?? '',
  phoneNumber: user?.phoneNumber ?? '',
})

export const toAddressValues = (address?: Address | null): AddressValues => ({
  postalCode: address?.postalCode ?? '',
  prefecture: address?.prefecture ?? '',
  city: address?.city ?? '',
  line1: address?.line1 ?? '',
  line2: address?.line2 ?? '',
})

/** The service replaces name, phone and address together: what isn't changed goes back as it is stored. */
export const deliveryInput = (user: Customer, changes: CustomerInfoValues | { address: AddressValues }) => ({
  updateUserDeliveryInfoInputs: {
    ...toCustomerInfoValues(user),
    address: toAddressValues(user.address),
    ...changes,
  },
})
