import { useMutation, useQuery } from '@apollo/client/react'
import { UpdateUserDeliveryInfoDocument, UserDeliveryInfoDocument } from '#/api/operations/profile.generated'
import type { AddressValues, CustomerInfoValues } from '#/components/customer/deliveryInput'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'

export const useDeliveryInfoSetting = createPageHook(() => {
  const { t } = useTranslator('deliveryInfoSetting')
  const { showMessage } = useMessage()
  const { router, routerPages } = useRouteNavigation()
  const track = useTrackWithKey()
  const record = useLoaded(useQuery(UserDeliveryInfoDocument))
  const [update] = useMutation(UpdateUserDeliveryInfoDocument)
  const user = record.data?.user

  async function onSubmit({ fullName, phoneNumber, ...address }: CustomerInfoValues & AddressValues) {
    await update({ variables: { updateUserDeliveryInfoInputs: { fullName, phoneNumber, address } } })
    track('registerShippingInfo', { type: user?.address?.fullAddress ? 'update' : 'register' })
    showMessage(t('submitSuccess'))
    if (router.isHere()) router.goBack(routerPages.AccountSetting)
  }

  return { state: { record, user }, actions: { onSubmit } }
})
