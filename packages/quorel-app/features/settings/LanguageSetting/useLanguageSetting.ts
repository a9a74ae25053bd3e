import { useState } from 'react'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { i18n, toLocaleCode } from '#/i18n/translations'
import { NothingToTell } from '#/shell/data/nothingToTell'
import { type StoredLanguage, setStoredLanguage } from '#/shell/device/preferences'
import { needUnit } from '#/shell/navigation/chunkRecovery'

const inForce = (): StoredLanguage => toLocaleCode(i18n.language)

export const useLanguageSetting = createPageHook(() => {
  const { showError } = useMessage()
  const [language, setLanguage] = useState(inForce)

  async function onChangeLanguage(code: StoredLanguage) {
    setLanguage(code)
    try {
      await setStoredLanguage(code)
      await needUnit(() => i18n.changeLanguage(code === 'en-US' ? 'en' : 'ja'))
    } catch (error) {
      // A reload for a new release brings the chosen one.
      if (error instanceof NothingToTell) return
      // The English texts have to be fetched.
      setLanguage(inForce())
      showError(error)
      await setStoredLanguage(inForce())
    }
  }

  return { state: { language }, actions: { onChangeLanguage } }
})
