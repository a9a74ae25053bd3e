import { useMutation, useQuery } from '@apollo/client/react'
import { PrivacySettingType } from '#/api/enumerations/users'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { outlivesPage, useOptimisticSwitches } from '../useOptimisticSwitches'
import { PrivacySettingsDocument, UpdateUserPrivacySettingsDocument } from './PrivacySettings.generated'

const type = PrivacySettingType.Item

export const usePrivacySettings = createPageHook(() => {
  const settings = useLoaded(useQuery(PrivacySettingsDocument))
  const { data, error } = settings
  const [update] = useMutation(UpdateUserPrivacySettingsDocument, { context: outlivesPage })
  const { shown, flip } = useOptimisticSwitches([settings])
  const stored = data?.user ? !!data.user.settings?.privacy?.item : undefined
  return {
    state: { checked: shown(type, stored), error },
    actions: {
      onChange: (flag: boolean) => flip(type, flag, () => update({ variables: { inputs: { type, flag } } })),
    },
  }
})
