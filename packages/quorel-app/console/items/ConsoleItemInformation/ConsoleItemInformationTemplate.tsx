import Stack from '@mui/material/Stack'
import { Fade, TextLink } from 'quorel-ui'
import { ItemInformationHeader, ItemInformationSkeleton } from '#/components/items/ItemInformationHeader'
import { SerialOwnerTable, type SerialOwnerTableProps } from '#/components/items/SerialOwnerTable'
import { TicketNote } from '#/components/items/TicketNote'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ItemSkuStockTable } from './ItemSkuStockTable'
import type { useConsoleItemInformation } from './useConsoleItemInformation'

export function ConsoleItemInformationTemplate({ state }: ViewProps<typeof useConsoleItemInformation>) {
  const { t } = useTranslator('itemInformation')
  const { itemId } = state
  return (
    <ConsolePage
      margin
      title={t('title')}
      subject={state.item.data?.title}
      back={generatePath(routes.ConsoleItemDetail, { itemId })}
    >
      <Stack spacing={6} sx={{ py: 4 }}>
        <PageState of={state.item} placeholder={<ItemInformationSkeleton />}>
          {(item) => (
            <>
              <Fade>
                <ItemInformationHeader
                  item={item}
                  hiddenSku
                  showRemaining
                  remainingNumber={item.formattedRemainingNumber}
                  isThoughTicket={item.metadata?.ticket?.isThroughTicket}
                />
              </Fade>
              <TicketNote title={t('ticketNote')} item={item} />
              {item.skuSettings && (
                <ItemSkuStockTable
                  skuSettings={item.skuSettings}
                  defaultThumbnailUri={item.thumbnail?.front?.mediumUri}
                />
              )}
              <ItemSerialOwnerList
                itemId={itemId}
                rows={state.serials}
                showSku={!!item.skuSettings?.units?.length}
                {...state.paging}
              />
            </>
          )}
        </PageState>
      </Stack>
    </ConsolePage>
  )
}

function ItemSerialOwnerList({ itemId, ...table }: SerialOwnerTableProps & { itemId: string }) {
  const { t } = useTranslator('itemInformation')
  if (!table.rows.length) return null
  return (
    <SerialOwnerTable
      {...table}
      ownerPath={(userId) => generatePath(routes.ConsoleUserDetail, { userId })}
      action={
        <TextLink variant="subtitle1" href={generatePath(routes.ConsoleItemInformationLimitUser, { itemId })}>
          {t('availablePurchasers')}
        </TextLink>
      }
    />
  )
}
