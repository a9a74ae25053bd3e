import { useRef } from 'react'
import { isLeaving, whenLeft } from '#/shell/navigation/leaving'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLocationLeft, useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

export const backToProfile = { back: true, defaultBackPage: generatePath(routes.MyProfile) }

export const headerButton = { height: 28, flexShrink: 0, whiteSpace: 'nowrap' } as const

/** Saves and goes back to the profile. Whoever has left meanwhile stays, also on the same page opened anew. */
export function useSaveAndReturn() {
  const { router } = useRouteNavigation()
  const hasLeft = useRef(false)
  useLocationLeft(() => {
    hasLeft.current = true
  })
  return async (save: () => Promise<unknown>) => {
    await save()
    if (hasLeft.current || isLeaving()) return
    router.goBack(backToProfile.defaultBackPage)
    await whenLeft()
  }
}
