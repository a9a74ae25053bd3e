import { useState } from 'react'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { i18n, toLocaleCode } from '#/i18n/translations'
import { type StoredLanguage, setStoredLanguage } from '#/shell/device/preferences'

const inForce = (): StoredLanguage => toLocaleCode(i18n.language)

export const useLanguageSetting = createPageHook(() => {
  const { showError } = useMessage()
  const [language, setLanguage] = useState(inForce)

  async function onChangeLanguage(code: StoredLanguage) {
    setLanguage(code)
    try {
      await setStoredLanguage(code)
      await i18n.changeLanguage(code === 'en-US' ? 'en' : 'ja')
    } catch {
      // The English texts have to be fetched.
      setLanguage(inForce())
      showError(i18n.t('otherErrorMessage'))
      await setStoredLanguage(inForce())
    }
  }

  return { state: { language }, actions: { onChangeLanguage } }
})
