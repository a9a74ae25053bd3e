import { useMutation } from '@apollo/client/react'
import { useState } from 'react'
import {
  UpdatePersonalInformationSettingsDocument,
  UpdateUserDeliveryInfoDocument,
} from '#/api/operations/profile.generated'
import { deliveryInput } from '#/components/customer/deliveryInput'
import { markWaitingForCode } from '#/components/customer/markWaitingForCode'
import { createPageHook } from '#/components/page'
import { fromJapan } from '#/i18n/japanTime'
import { getPreSaleApplication } from '#/shell/device/preferences'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { kindOf, requirementsOf } from '../road'
import { usePreSaleQuery } from '../usePreSaleQuery'
import { useRoad } from '../useRoad'
import { LotteryUserInfoDocument } from './LotteryUserInfo.generated'
import type { LotteryUserInfoValues } from './LotteryUserInfoForm'

export const useLotteryUserInfo = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { preSaleId, page, isForbidden } = usePreSaleQuery(LotteryUserInfoDocument, { fresh: true })
  const [updateDelivery] = useMutation(UpdateUserDeliveryInfoDocument)
  const [updateProfile] = useMutation(UpdatePersonalInformationSettingsDocument)
  const goOn = useRoad('replace')
  const [prompt, setPrompt] = useState({ open: false, phoneNumber: '' })
  const { user, preSale } = page.data ?? {}

  async function onSubmit({ birthday, gender, ...customer }: LotteryUserInfoValues) {
    if (!user || !birthday || !gender) return
    const profile = { birthday: fromJapan(birthday).toISOString(), gender }
    const [delivery] = await Promise.all([
      updateDelivery({ variables: deliveryInput(user, customer) }),
      updateProfile({ variables: { inputs: profile } }),
    ])
    // Either answer may lack what the other has saved.
    const saved = { ...delivery.data?.updateUserDeliveryInfo, ...profile }
    if (!saved.isPhoneNumberVerified) return setPrompt({ open: true, phoneNumber: customer.phoneNumber })
    const kind = kindOf(await getPreSaleApplication())
    goOn(preSaleId, kind, requirementsOf(kind, preSale), saved)
  }

  async function onCodeSent() {
    await markWaitingForCode(true)
    router.replace(routes.SMSVerification)
  }

  return {
    state: { page, user, isForbidden, prompt },
    actions: {
      onSubmit,
      onCodeSent,
      onCloseSMSVerificationModal: () => setPrompt({ ...prompt, open: false }),
    },
  }
})
