import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { PurchaseLegalNotice } from '#/components/payment/PurchaseLegalNotice'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { GachaTicketCountDisplay } from '../countBadges'
import { GachaTicketPackList, packHeight } from '../tickets/GachaTicketPackList'
import { TicketPurchaseDialogs } from '../tickets/TicketPurchaseDialogs'
import type { useGachaTicketPurchase } from './useGachaTicketPurchase'

export function GachaTicketPurchaseTemplate({
  state: { offer, purchase },
}: ViewProps<typeof useGachaTicketPurchase>) {
  const { t } = useTranslator('ticketCharge')
  const src = offer.data?.gachaTicket?.thumbnails?.standard?.smallUri
  return (
    <BaseLayout margin header={{ title: t('title'), back: true }}>
      <PageMeta />
      <PageState of={offer} placeholder={<OfferSkeleton />}>
        {({ user, purchasableGachaTickets }) => (
          <>
            <Holding>
              <GachaTicketCountDisplay ticket={user?.gachaTicket?.available} src={src} variant="h1" />
            </Holding>
            <GachaTicketPackList packs={purchasableGachaTickets} src={src} onChoose={purchase.choose} />
          </>
        )}
      </PageState>
      <PurchaseLegalNotice namespace="ticketCharge" />
      <TicketPurchaseDialogs
        purchase={purchase}
        namespace="ticketCharge"
        onClose={purchase.close}
        buyPoints={{ href: routes.PrepaidPointCharge }}
      />
    </BaseLayout>
  )
}

function Holding({ children }: { children: ReactNode }) {
  const { t } = useTranslator('ticketCharge')
  return (
    <Stack role="status" spacing={1} sx={{ alignItems: 'center', py: 5 }}>
      <Typography variant="caption" color="textSecondary">
        {t('gachaTicket')}
      </Typography>
      {children}
    </Stack>
  )
}

const OfferSkeleton = () => (
  <>
    <Holding>
      <Skeleton variant="rounded" width={96} height={40} />
    </Holding>
    <Repeated times={4} spacing={2}>
      <Skeleton variant="rounded" height={packHeight} sx={{ borderRadius: 2 }} />
    </Repeated>
  </>
)
