import Stack from '@mui/material/Stack'
import { Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { ItemDetailBoxFragment } from '#/api/fragments/items.generated'
import { Fact, Facts } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { UnitPrice } from './amounts'
import { Block, Text } from './notes'

type Item = { item?: ItemDetailBoxFragment | null }

export const TicketTitle = ({ item }: Item) => (
  <Stack sx={{ gap: 1 }}>
    <Text variant="h4" component="h3">
      {item?.title}
    </Text>
    <Text variant="h5" component="h4">
      {item?.sku?.unitName}
    </Text>
  </Stack>
)

export const ticketNameOf = (item: Item['item']) =>
  [item?.title, item?.sku?.unitName].filter(Boolean).join('\n')

export const isSeatTicket = (item: Item['item']) => item?.metadata?.ticket?.assignedNumberType === 'seat'

export function resalePeriodOf(item: Item['item']) {
  const period = item?.metadata?.ticket?.resalePeriod
  return `${period?.formattedStartedAt ?? ''} 〜 ${period?.formattedEndedAt ?? ''}`
}

interface TicketBlockProps extends Item {
  title: string
  chip?: ReactNode
  children?: ReactNode
}

export const TicketBlock = ({ title, item, chip, children }: TicketBlockProps) => (
  <Block title={title} Icon={Icons.Post}>
    <TicketTitle item={item} />
    {chip}
    <Text color="textSecondary">{item?.metadata?.ticket?.description}</Text>
    {children}
  </Block>
)

interface ApplicationBlockProps extends Item {
  namespace: 'resaleApplicationCreateConfirmation' | 'resaleRaffleRepaymentConfirmation'
  itemCount?: number | null
}

/** What a buyer is about to apply or to pay for. */
export function ApplicationBlock({ namespace, item, itemCount }: ApplicationBlockProps) {
  const { t } = useTranslator(namespace)
  return (
    <Block title={t('applicationInfo')}>
      <Facts>
        <Fact label={t('ticketName')}>{ticketNameOf(item)}</Fact>
        <Fact label={t('ticketPriceLabel')}>
          <UnitPrice namespace={namespace} item={item} />
        </Fact>
        <Fact label={t('applicationNumber')}>
          {itemCount ?? 0}
          {t('sheet')}
        </Fact>
      </Facts>
    </Block>
  )
}
