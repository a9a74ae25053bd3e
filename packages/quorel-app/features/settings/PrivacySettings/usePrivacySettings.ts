import { useMutation, useQuery } from '@apollo/client/react'
import { PrivacySettingType } from '#/api/enumerations/users'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useOptimisticSwitches } from '../useOptimisticSwitches'
import { PrivacySettingsDocument, UpdateUserPrivacySettingsDocument } from './PrivacySettings.generated'

const type = PrivacySettingType.Item

export const usePrivacySettings = createPageHook(() => {
  const { data, error } = useLoaded(useQuery(PrivacySettingsDocument))
  const [update] = useMutation(UpdateUserPrivacySettingsDocument)
  const { shown, flip } = useOptimisticSwitches()
  const stored = data?.user ? !!data.user.settings?.privacy?.item : undefined
  return {
    state: { checked: shown(type, stored), error },
    actions: {
      onChange: (flag: boolean) => flip(type, flag, () => update({ variables: { inputs: { type, flag } } })),
    },
  }
})
