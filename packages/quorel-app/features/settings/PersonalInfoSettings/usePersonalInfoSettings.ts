import { useState } from 'react'
import { createPageHook } from '#/components/page'
import type { PersonalInfoValues } from '#/components/personalInfo/personalInfoValues'
import { usePersonalInfo } from '#/components/personalInfo/usePersonalInfo'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'

export const usePersonalInfoSettings = createPageHook(() => {
  const { t } = useTranslator('personalInfoSettings')
  const { showMessage } = useMessage()
  const { save, refresh, ...record } = usePersonalInfo()
  const [needVerifyPhoneNumber, setNeedVerifyPhoneNumber] = useState(false)
  const tellSuccess = () => showMessage(t('registerSuccess'))

  async function onSubmit(values: PersonalInfoValues) {
    const saved = await save(values)
    if (saved?.phoneNumber && !saved.isPhoneNumberVerified) setNeedVerifyPhoneNumber(true)
    else tellSuccess()
    return saved
  }

  return {
    state: { ...record, needVerifyPhoneNumber },
    actions: {
      onSubmit,
      onChangeNeedVerifyPhoneNumber: setNeedVerifyPhoneNumber,
      onVerified: () => refresh().then(tellSuccess),
    },
  }
})
