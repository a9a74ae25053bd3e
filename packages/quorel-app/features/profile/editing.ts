import { whenLeft } from '#/shell/navigation/leaving'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

export const backToProfile = { back: true, defaultBackPage: generatePath(routes.MyProfile) }

export const headerButton = { height: 28, flexShrink: 0, whiteSpace: 'nowrap' } as const

/** Saves and goes back to the profile; whoever has left meanwhile stays where they are. */
export function useSaveAndReturn() {
  const { router } = useRouteNavigation()
  return async (save: () => Promise<unknown>) => {
    await save()
    if (!router.isHere()) return
    router.goBack(backToProfile.defaultBackPage)
    await whenLeft()
  }
}
