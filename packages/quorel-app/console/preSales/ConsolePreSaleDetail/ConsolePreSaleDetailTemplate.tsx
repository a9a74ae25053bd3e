import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import type { ViewProps } from '#/components/page'
import { preSalePath } from '#/components/preSales/preSaleCards'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { TicketStatusSection } from '#/console/shared/events/TicketStatusSection'
import { MoreMenu } from '#/console/shared/MoreMenu'
import { usePublicLink } from '#/console/shared/usePublicLink'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PreSaleApplicantSummary } from './PreSaleApplicantSummary'
import {
  type PreSale,
  PreSaleDetailSkeleton,
  PreSaleHeaderChips,
  PreSaleInformation,
} from './PreSaleInformation'
import { PreSaleItemAddButton } from './PreSaleItemAddButton'
import { PreSaleTicketList, PreSaleTicketListSkeleton } from './PreSaleTicketList'
import type { useConsolePreSaleDetail } from './useConsolePreSaleDetail'

const blocks = { gap: 8, pt: 5, pb: '96px' }

export function ConsolePreSaleDetailTemplate({
  state: { preSale, updatedAt },
  onSelect,
  onRemove,
}: ViewProps<typeof useConsolePreSaleDetail>) {
  const eventId = preSale.data?.event?.id
  return (
    <ConsolePage
      back={eventId ? generatePath(routes.ConsoleTavrineEventDetail, { eventId }) : routes.ConsoleDashboard}
      title={preSale.data?.title ?? ''}
      actions={preSale.data && <PreSaleMenu preSale={preSale.data} />}
      margin
    >
      <PageState of={preSale} placeholder={placeholder}>
        {(preSale) => (
          <>
            <Stack sx={blocks}>
              <Stack sx={{ gap: 3 }}>
                <Typography variant="h3" component="h2" sx={{ overflowWrap: 'anywhere' }}>
                  {preSale.title}
                </Typography>
                <PreSaleHeaderChips preSale={preSale} />
                <PreSaleInformation preSale={preSale} />
              </Stack>
              <PreSaleApplicantSummary preSale={preSale} />
              {preSale.preSalesAggregation && (
                <TicketStatusSection
                  preSalesAggregation={preSale.preSalesAggregation}
                  updatedAt={updatedAt}
                />
              )}
              <PreSaleTicketList items={preSale.items ?? []} onRemove={onRemove} />
            </Stack>
            <PreSaleItemAddButton itemIds={preSale.itemIds ?? []} onSelect={onSelect} />
          </>
        )}
      </PageState>
    </ConsolePage>
  )
}

function PreSaleMenu({ preSale }: { preSale: PreSale }) {
  const { t } = useTranslator('consolePreSaleDetail')
  const [copy, open] = usePublicLink(preSalePath(preSale), {
    texts: { copy: t('copyURLLabel'), copied: t('copyURLSuccess'), open: t('openPreSaleLabel') },
  })
  const preSaleId = preSale.id
  const entries = [
    {
      label: t('applicants'),
      href: generatePath(routes.ConsoleLotteryManagements, { preSaleId }),
      hidden: preSale.type !== PreSaleType.Lottery,
    },
    open,
    copy,
    {
      label: t('editLabel'),
      href: generatePath(routes.ConsolePreSaleEdit, { preSaleId, eventId: preSale.event?.id ?? '#' }),
    },
  ]
  return <MoreMenu inHeader entries={entries} />
}

const placeholder = (
  <Stack sx={blocks}>
    <PreSaleDetailSkeleton />
    <PreSaleTicketListSkeleton />
  </Stack>
)
