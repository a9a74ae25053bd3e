import { useMutation, useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { type CustomerInfoValues, deliveryInput } from '#/components/customer/deliveryInput'
import type { Customer } from '#/components/customer/missingRequirements'
import { notePhoneNumberVerified, useContinuePurchase } from '#/components/customer/useContinuePurchase'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { StoreUserInfoDocument, UpdateStoreUserInfoDocument } from './StoreUserInfo.generated'

export const useStoreUserInfo = createPageHook(() => {
  const { router } = useRouteNavigation()
  const query = useQuery(StoreUserInfoDocument)
  const { data, error } = useLoaded(query)
  const [update] = useMutation(UpdateStoreUserInfoDocument)
  const continuePurchase = useContinuePurchase(routes.Setting)
  const [openSMSVerificationModal, setVerifying] = useState(false)

  async function onSubmit(values: CustomerInfoValues, user: Customer) {
    const saved = (await update({ variables: deliveryInput(user, values) })).data?.updateUserDeliveryInfo
    if (!saved?.isPhoneNumberVerified) {
      setVerifying(true)
      return 'verifyPhoneNumber'
    }
    await notePhoneNumberVerified()
    await continuePurchase(saved)
  }

  return {
    state: { user: data?.user, error, openSMSVerificationModal },
    actions: {
      onSubmit,
      onCloseSMSVerificationModal: () => setVerifying(false),
      onCodeSent: () => router.push(routes.SMSVerification),
    },
  }
})
