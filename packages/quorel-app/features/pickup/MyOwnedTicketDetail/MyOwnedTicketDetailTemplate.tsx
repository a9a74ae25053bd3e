import Stack from '@mui/material/Stack'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PickupExpiredBanner } from './PickupExpiredBanner'
import { MyOwnedTicketDetailSkeleton, PickupTicketDetail } from './PickupTicketDetail'
import { PickupTicketUseControl } from './PickupTicketUseControl'
import type { useMyOwnedTicketDetail } from './useMyOwnedTicketDetail'

export function MyOwnedTicketDetailTemplate({
  state: { eventId, page, loading, isAsking },
  onUseTicket,
  onOpenMap,
}: ViewProps<typeof useMyOwnedTicketDetail>) {
  const { t } = useTranslator('myOwnedTicketDetail')
  const defaultBackPage = generatePath(routes.MyOwnedTickets, { eventId })
  return (
    <BaseLayout margin header={{ title: t('title'), back: true, defaultBackPage }}>
      <PageMeta />
      <Stack sx={{ gap: 4, pt: 4, pb: 8 }}>
        <PageState of={page} placeholder={<MyOwnedTicketDetailSkeleton />}>
          {(ticket) => (
            <>
              {ticket.isExpired && <PickupExpiredBanner />}
              <PickupTicketDetail ticket={ticket} onOpenMap={onOpenMap}>
                <PickupTicketUseControl {...{ ticket, loading, isAsking, onUseTicket }} />
              </PickupTicketDetail>
            </>
          )}
        </PageState>
      </Stack>
    </BaseLayout>
  )
}
