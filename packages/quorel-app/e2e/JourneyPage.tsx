import { useRouteNavigation, useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'

declare global {
  interface Window {
    auth: ReturnType<typeof useAuth>
    router: ReturnType<typeof useRouteNavigation>['router']
  }
}

/** Stands in for a long page of its title and lets a journey sign in and move on. */
export default function JourneyPage() {
  window.auth = useAuth()
  window.router = useRouteNavigation().router
  return <h1 style={{ height: 3000 }}>{useRouteTitle()}</h1>
}
