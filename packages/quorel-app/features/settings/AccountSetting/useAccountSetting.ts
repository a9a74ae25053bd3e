import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { AccountSettingsDocument } from './AccountSetting.generated'

export const useAccountSetting = createPageHook(() => {
  const { data } = useQuery(AccountSettingsDocument)
  return {
    state: {
      isMembershipPersonalInformationRequired: !!data?.user?.isMembershipPersonalInformationRequired,
    },
    actions: {},
  }
})
