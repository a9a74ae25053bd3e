import { generatePath } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { nextStep } from './road'

/** Opens the next step of an application. Whoever has left in the meantime stays where they are. */
export function useRoad(way: 'push' | 'replace') {
  const { router } = useRouteNavigation()
  return (preSaleId: string, ...situation: Parameters<typeof nextStep>) => {
    if (router.isHere()) router[way](generatePath(nextStep(...situation), { preSaleId }))
  }
}
