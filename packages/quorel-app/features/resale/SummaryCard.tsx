import Card from '@mui/material/Card'
import Divider from '@mui/material/Divider'
import Skeleton from '@mui/material/Skeleton'
import type { ReactNode } from 'react'
import type { ItemResaleRaffleUserDetailFragment } from '#/api/fragments/resale.generated'
import { orderCard } from '#/components/orders/OrderSection'
import { ValueRow } from '#/components/sections/Facts'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import type { Loaded } from '#/shell/data/useLoaded'
import { UnitPrice, yen } from './amounts'
import { paymentBill } from './bills'
import { TicketTitle } from './ticketBlocks'

interface SummaryCardProps {
  namespace: 'resaleApplicationCreateCompletion' | 'resaleRaffleRepaymentCompletion'
  of: Loaded<ItemResaleRaffleUserDetailFragment>
  isCompleted: boolean
  /** Rows of the screen's own, around the date of the application. */
  beforeDate?: ReactNode
  afterDate?: ReactNode
}

/** An entry on the page that ends its application or its payment. */
export function SummaryCard({ namespace, of, isCompleted, beforeDate, afterDate }: SummaryCardProps) {
  const { t } = useTranslator(namespace)
  if (isCompleted && of.status === 'missing') return null
  const shown = of.data && !isCompleted ? ({ status: 'loading' } as const) : of
  return (
    <PageState
      of={shown}
      placeholder={<Skeleton variant="rounded" height={260} sx={{ bgcolor: 'grey.100' }} />}
    >
      {(entry) => (
        <Card elevation={0} sx={orderCard}>
          <TicketTitle item={entry.item} />
          <Divider />
          <ValueRow label={t('ticketPrice')}>
            <UnitPrice namespace={namespace} item={entry.item} />
          </ValueRow>
          <ValueRow label={t('applicationNumber')}>
            {t('applicationNumberValue', { number: entry.itemCount ?? 0 })}
          </ValueRow>
          <ValueRow label={t('totalAmount')}>{yen(paymentBill(entry).total)}</ValueRow>
          {beforeDate}
          <ValueRow label={t('applicationDate')}>{entry.formattedCreatedAt}</ValueRow>
          {afterDate}
        </Card>
      )}
    </PageState>
  )
}
