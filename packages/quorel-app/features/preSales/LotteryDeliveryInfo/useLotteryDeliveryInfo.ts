import { useMutation, useQuery } from '@apollo/client/react'
import { UpdateUserDeliveryInfoDocument } from '#/api/operations/profile.generated'
import { type AddressValues, deliveryInput } from '#/components/customer/deliveryInput'
import type { Customer } from '#/components/customer/missingRequirements'
import { createPageHook } from '#/components/page'
import { freshlyAsked } from '#/shell/data/freshlyAsked'
import { useLoaded } from '#/shell/data/useLoaded'
import { getPreSaleApplication } from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { kindOf } from '../road'
import { useRoad } from '../useRoad'
import { LotteryDeliveryInfoDocument } from './LotteryDeliveryInfo.generated'

export const useLotteryDeliveryInfo = createPageHook(() => {
  const { preSaleId = '' } = useRouteNavigation().router.query
  const { data, error } = useLoaded(useQuery(LotteryDeliveryInfoDocument, freshlyAsked))
  const [update] = useMutation(UpdateUserDeliveryInfoDocument)
  const goOn = useRoad('replace')

  async function onSubmit(address: AddressValues, user: Customer) {
    await update({ variables: deliveryInput(user, { address }) })
    goOn(preSaleId, kindOf(await getPreSaleApplication()), ['address'], { address })
  }

  return { state: { user: data?.user, error }, actions: { onSubmit } }
})
