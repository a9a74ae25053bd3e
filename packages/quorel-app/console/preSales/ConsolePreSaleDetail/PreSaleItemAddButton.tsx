import Stack from '@mui/material/Stack'
import { useState } from 'react'
import { getSkuAwarePrice } from '#/components/items/sku'
import { FloatingAddButton } from '#/console/shared/FloatingAddButton'
import {
  ConsoleItemCardSkeleton,
  ConsoleItemPicture,
  ConsoleItemPrice,
} from '#/console/shared/items/ConsoleItemRow'
import { ConsoleItemStatusChips } from '#/console/shared/items/ConsoleItemStatusChips'
import { PickerModal } from '#/console/shared/PickerModal'
import { useTranslator } from '#/i18n/useTranslator'
import { usePagedList } from '#/shell/data/usePagedList'
import { ConsolePresaleItemSearchDocument } from './ConsolePreSaleDetail.generated'
import { PreSaleTicketName } from './PreSaleTicketList'

interface Props {
  itemIds: string[]
  /** Gets the whole new list: a registered ticket that was unticked isn't in it. */
  onSelect: (itemIds: string[]) => Promise<unknown>
}

export function PreSaleItemAddButton(props: Props) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <FloatingAddButton onClick={() => setOpen(true)} />
      {open && (
        // A choice that began with an outdated list would drop tickets unseen.
        <PreSaleItemSelectModal key={props.itemIds.join()} {...props} onClose={() => setOpen(false)} />
      )}
    </>
  )
}

function PreSaleItemSelectModal({ itemIds, onSelect, onClose }: Props & { onClose: () => void }) {
  const { t } = useTranslator('consolePreSaleDetail')
  const items = usePagedList({
    query: ConsolePresaleItemSearchDocument,
    variables: {},
    list: (data) => data.artistItems,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
  })
  return (
    <PickerModal
      multiple
      onClose={onClose}
      title={t('itemSelection')}
      list={items}
      initial={itemIds}
      skeleton={<ConsoleItemCardSkeleton />}
      skeletonCount={4}
      emptyMessage={t('emptyItemSelect')}
      submitText={(number) => t('addSelectedItem', { number })}
      onPick={onSelect}
    >
      {(item) => (
        <>
          <ConsoleItemPicture src={item.thumbnail?.front?.smallUri} badge={item.type} />
          <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
            <ConsoleItemStatusChips {...item} />
            <PreSaleTicketName ticket={item} lines={3} />
            <ConsoleItemPrice item={{ ...item, price: getSkuAwarePrice(item).price }} yenSign="¥" />
          </Stack>
        </>
      )}
    </PickerModal>
  )
}
