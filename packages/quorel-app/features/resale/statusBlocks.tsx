import Stack from '@mui/material/Stack'
import { Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import type {
  ItemResaleRaffleUserDetailFragment,
  ResaleItemBoxFragment,
} from '#/api/fragments/resale.generated'
import { ValueRow } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { UnitPrice } from './amounts'
import { Block, Text } from './notes'
import { ResaleStatusChip } from './ResaleStatusChip'
import { TicketBlock } from './ticketBlocks'

interface Subject {
  namespace: 'resaleDetail' | 'resaleRaffleDetail'
  /** Only an entry tells when it was cancelled. */
  deal: Pick<ResaleItemBoxFragment, 'item' | 'status' | 'itemCount'> &
    Partial<Pick<ItemResaleRaffleUserDetailFragment, 'formattedUpdatedAt'>>
  children?: ReactNode
}

/** Tells the status of a listing or an entry in words. */
export function StatusHeader({ namespace, deal, isWarning, children }: Subject & { isWarning?: boolean }) {
  const { t } = useTranslator(namespace)
  const Icon = isWarning ? Icons.Error : Icons.CheckCircle
  return (
    <Stack sx={{ gap: 4, pt: 2, mb: 8, textAlign: 'center' }}>
      <Text variant="h4" component="h2">
        <Icon sx={{ mr: 2, verticalAlign: '-0.25em', color: isWarning ? 'error.main' : 'primary.main' }} />
        {t([`${deal.status}Status`], deal.status ?? '')}
      </Text>
      <Text
        variant={isWarning ? 'h5' : 'body2'}
        component="p"
        color={isWarning ? 'textPrimary' : 'textSecondary'}
      >
        {t([`${deal.status}StatusDesc`], { updatedAt: deal.formattedUpdatedAt ?? '', defaultValue: '' })}
      </Text>
      {children}
    </Stack>
  )
}

/** The ticket, then its price and number; the row of the date is the screen's own. */
export function DealBlocks({ namespace, deal, paidOutText, children }: Subject & { paidOutText?: string }) {
  const { t } = useTranslator(namespace)
  const chip = <ResaleStatusChip status={deal.status} paidOutText={paidOutText} />
  return (
    <>
      <TicketBlock title={t('ticketInfo')} item={deal.item} chip={chip} />
      <Block title={t('exhibitionInfo')}>
        <ValueRow label={t('ticketPrice')}>
          <UnitPrice namespace={namespace} item={deal.item} />
        </ValueRow>
        <ValueRow label={t('holdingQuantity')}>
          {deal.itemCount}
          {t('sheet')}
        </ValueRow>
        {children}
      </Block>
    </>
  )
}
