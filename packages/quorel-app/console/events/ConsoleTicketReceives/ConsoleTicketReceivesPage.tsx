import { page } from '#/components/page'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleTicketReceivesTemplate } from './ConsoleTicketReceivesTemplate'
import { useConsoleTicketReceives } from './useConsoleTicketReceives'

const Receipts = page(useConsoleTicketReceives, ConsoleTicketReceivesTemplate)

/** The history is a list of its own, with its own search and its own refresh. */
export default function ConsoleTicketReceivesPage() {
  return <Receipts key={useRouteNavigation().router.query.type} />
}
