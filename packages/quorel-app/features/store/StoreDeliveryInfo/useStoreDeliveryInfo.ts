import { useMutation, useQuery } from '@apollo/client/react'
import { UpdateUserDeliveryInfoDocument, UserDeliveryInfoDocument } from '#/api/operations/profile.generated'
import { type AddressValues, deliveryInput } from '#/components/customer/deliveryInput'
import type { Customer } from '#/components/customer/missingRequirements'
import { useContinuePurchase } from '#/components/customer/useContinuePurchase'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { routes } from '#/shell/navigation/routes'

export const useStoreDeliveryInfo = createPageHook(() => {
  const query = useQuery(UserDeliveryInfoDocument)
  const { data, error } = useLoaded(query)
  const [update] = useMutation(UpdateUserDeliveryInfoDocument)
  const continuePurchase = useContinuePurchase(routes.AccountSetting)

  async function onSubmit(address: AddressValues, user: Customer) {
    const saved = await update({ variables: deliveryInput(user, { address }) })
    await continuePurchase(saved.data?.updateUserDeliveryInfo)
  }

  return { state: { user: data?.user, error }, actions: { onSubmit } }
})
