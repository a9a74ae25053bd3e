import { useMutation, useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useOptimisticSwitches } from '../useOptimisticSwitches'
import { AutoFollowSettingsDocument, UpdateUserFollowSettingsDocument } from './AutoFollowSettings.generated'

export const useAutoFollowSettings = createPageHook(() => {
  const { data, error } = useLoaded(useQuery(AutoFollowSettingsDocument))
  const [update] = useMutation(UpdateUserFollowSettingsDocument)
  const { shown, flip } = useOptimisticSwitches()
  const stored = data?.user ? !!data.user.settings?.follow?.autoFollow : undefined
  return {
    state: { autoFollow: shown('autoFollow', stored), error },
    actions: {
      onToggle: (autoFollow: boolean) =>
        flip('autoFollow', autoFollow, () => update({ variables: { inputs: { autoFollow } } })),
    },
  }
})
