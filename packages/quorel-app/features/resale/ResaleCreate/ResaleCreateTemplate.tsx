import { Icons } from 'quorel-ui'
import { StatusPill } from '#/components/chips/StatusPill'
import { getSkuAwarePrice } from '#/components/items/sku'
import { StepButtons } from '#/components/layout/StepButtons'
import type { ViewProps } from '#/components/page'
import { ValueRow } from '#/components/sections/Facts'
import { SerialSelectList } from '#/components/tickets/SerialSelectList'
import { useTranslator } from '#/i18n/useTranslator'
import { UnitPrice, yen } from '../amounts'
import { Banner, Block, Note, Text } from '../notes'
import { Heading, ResalePage } from '../ResalePage'
import { isSeatTicket, resalePeriodOf, TicketBlock } from '../ticketBlocks'
import type { useResaleCreate } from './useResaleCreate'

const namespace = 'resaleCreate'

export function ResaleCreateTemplate({ state, onSelectSerial, onSubmit }: ViewProps<typeof useResaleCreate>) {
  const { t } = useTranslator(namespace)
  const { serials, unusedCount, chosen } = state
  return (
    <ResalePage title={t('title')} defaultBackPage={state.backPath} help="resaleExhibit" of={state.item}>
      {(item) => (
        <>
          <Heading>{t('resaleInfo')}</Heading>
          {!item.resaleEnabled && <Banner>{t('resaleNote')}</Banner>}
          <TicketBlock
            title={t('exhibitionContent')}
            item={item}
            chip={<PeriodChip isOpen={!!item.resaleEnabled} />}
          >
            <ValueRow label={t('ticketPrice')}>
              <UnitPrice namespace={namespace} item={item} />
            </ValueRow>
            <ValueRow label={t('holdingQuantity')}>
              {unusedCount}
              {t('sheet')}
            </ValueRow>
            <ValueRow label={t('totalAmount')}>{yen(unusedCount * getSkuAwarePrice(item).price)}</ValueRow>
          </TicketBlock>
          <Block title={t('listingPeriod')} Icon={Icons.Timer}>
            <Text>{item.metadata?.ticket?.resalePeriod && resalePeriodOf(item)}</Text>
            <Note>{t('listingPeriodNote')}</Note>
          </Block>
          {item.resaleEnabled && serials.length > 0 && (
            <>
              <Block title={t(isSeatTicket(item) ? 'selectSeatNumber' : 'selectTicketNumber')}>
                <Text>{t('selectTicketNumberToSell')}</Text>
                <SerialSelectList
                  serials={serials}
                  selectedSerials={chosen}
                  onSelectSerial={onSelectSerial}
                />
              </Block>
              <StepButtons main={{ children: t('submit'), disabled: !chosen.length, onClick: onSubmit }} />
            </>
          )}
        </>
      )}
    </ResalePage>
  )
}

function PeriodChip({ isOpen }: { isOpen: boolean }) {
  const { t } = useTranslator(namespace)
  return (
    <StatusPill tone={isOpen ? 'primary' : 'light'}>
      {t(isOpen ? 'duringExhibitionPeriod' : 'outsideExhibitionPeriod')}
    </StatusPill>
  )
}
