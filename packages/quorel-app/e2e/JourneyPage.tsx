import { useRouteNavigation, useRouteTitle } from '#/shell/navigation/useRouteNavigation'

declare global {
  interface Window {
    router: ReturnType<typeof useRouteNavigation>['router']
  }
}

/** Stands in for a long page of its title and lets a journey move on. */
export default function JourneyPage() {
  window.router = useRouteNavigation().router
  return <h1 style={{ height: 3000 }}>{useRouteTitle()}</h1>
}
