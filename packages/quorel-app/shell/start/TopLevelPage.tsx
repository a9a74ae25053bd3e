import type { ReactNode } from 'react'
import { NotFoundWebPage } from '#/components/errorPages/NotFoundWebPage'
import { ServerErrorPage } from '#/components/errorPages/ServerErrorPage'
import { appHistory } from '#/shell/navigation/history'
import { useLocation } from '#/shell/navigation/useRouteNavigation'
import { AppRouter } from './AppRouter'

/** Pages that a host shows by itself, outside the routers. */
const hostPages: Partial<Record<string, ReactNode>> = {
  '/404': <NotFoundWebPage />,
  '/500': <ServerErrorPage />,
}

// A host answers any address with the file of such a page; it holds until the user moves on.
const served = { page: document.body.dataset.hostPage, at: appHistory.getLocation() }

export function TopLevelPage() {
  const location = useLocation()
  const path = (location === served.at && served.page) || location.pathname
  return hostPages[path] ?? <AppRouter />
}
