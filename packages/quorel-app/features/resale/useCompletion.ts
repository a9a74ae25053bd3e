import type { ItemResaleRaffleUserDetailFragment } from '#/api/fragments/resale.generated'
import type { Loaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type EntryState, entryStateOf } from './statuses'
import { useEntryParams } from './steps'

/** The history state with which a step that has succeeded opens its completion. */
export const afterSuccess = { isCompleted: true }

/**
 * Whether a completion may say so. Opened by its address, it goes by the entry, and leads to the entry's own page
 * when that doesn't `fit`.
 */
export function useCompletion(
  entry: Loaded<Pick<ItemResaleRaffleUserDetailFragment, 'status'>>,
  isAsking: boolean,
  fits: (state: EntryState) => boolean,
) {
  const { router, location } = useRouteNavigation()
  const params = useEntryParams()
  const state = location.state as Partial<typeof afterSuccess> | null | undefined
  const isCompleted = !!state?.isCompleted || fits(entryStateOf(entry.data?.status))
  useLeaveWhen(!isCompleted && !!entry.data && !isAsking, () =>
    router.replace(generatePath(routes.ResaleRaffleDetail, params)),
  )
  return isCompleted
}
