import type { PasswordSettingTemplateProps } from '#/components/credentials/PasswordSettingTemplate'
import { useFirstPassword } from '#/components/credentials/useFirstPassword'
import { createPageHook } from '#/components/page'
import { useAuth } from '#/shell/session/useAuth'
import { hasPassword } from '#/shell/session/user'

export const usePasswordSetting = createPageHook(() => {
  const { user, updatePassword } = useAuth()
  const state: PasswordSettingTemplateProps['state'] = {
    hasPassword: hasPassword(user),
  }
  return {
    state,
    actions: { onSubmit: updatePassword, onSubmitUnregisteredPassword: useFirstPassword() },
  }
})
