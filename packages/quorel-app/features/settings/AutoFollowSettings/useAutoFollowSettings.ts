import { useMutation, useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { outlivesPage, useOptimisticSwitches } from '../useOptimisticSwitches'
import { AutoFollowSettingsDocument, UpdateUserFollowSettingsDocument } from './AutoFollowSettings.generated'

export const useAutoFollowSettings = createPageHook(() => {
  const settings = useLoaded(useQuery(AutoFollowSettingsDocument))
  const { data, error } = settings
  const [update] = useMutation(UpdateUserFollowSettingsDocument, { context: outlivesPage })
  const { shown, flip } = useOptimisticSwitches([settings])
  const stored = data?.user ? !!data.user.settings?.follow?.autoFollow : undefined
  return {
    state: { autoFollow: shown('autoFollow', stored), error },
    actions: {
      onToggle: (autoFollow: boolean) =>
        flip('autoFollow', autoFollow, () => update({ variables: { inputs: { autoFollow } } })),
    },
  }
})
