import type { ReactNode } from 'react'
import { NotFoundWebPage } from '#/components/errorPages/NotFoundWebPage'
import { ServerErrorPage } from '#/components/errorPages/ServerErrorPage'
import { useLocation } from '#/shell/navigation/useRouteNavigation'
import { AppRouter } from './AppRouter'

/** Pages that a host shows by itself, outside the routers. */
const hostPages: Partial<Record<string, ReactNode>> = {
  '/404': <NotFoundWebPage />,
  '/500': <ServerErrorPage />,
}

export function TopLevelPage() {
  const { pathname } = useLocation()
  return hostPages[pathname] ?? <AppRouter />
}
