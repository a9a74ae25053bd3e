import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import { useState } from 'react'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { useTranslator } from '#/i18n/useTranslator'
import { drawerButton, type PurchaseAction } from './purchaseState'
import { SkuTypeList, type SkuTypeListProps } from './SkuTypeList'
import { type PurchaseControls, Quantity, StorePurchaseButtons, UnitPrice } from './StoreItemPurchaseBar'
import { ResaleButton } from './StoreItemSalesNotice'

const height = 330

interface SkuSelectionDrawerProps extends PurchaseControls, Pick<SkuTypeListProps, 'onSelect'> {
  /** The button that asked for a variant; closed without one. */
  mode?: PurchaseAction
  skuId?: string
  onClose: () => void
}

/** Asks for the variant when a button of the bar was pressed before one was chosen. */
export function SkuSelectionDrawer({ mode, skuId, onSelect, onClose, ...controls }: SkuSelectionDrawerProps) {
  const { t } = useTranslator('storeItemDetail')
  const { item, purchase } = controls
  // The button keeps its text while the drawer sinks.
  const [action, setAction] = useState(mode)
  if (mode && mode !== action) setAction(mode)

  return (
    <BottomSheetModal
      open={!!mode}
      onClose={onClose}
      breakpoints={[0, Math.min(1, height / window.innerHeight)]}
    >
      <ModalHeader title={t('typeSelection')} onClose={onClose} />
      <Stack sx={{ gap: 3, px: 5, pt: 2, pb: 3 }}>
        <SkuTypeList item={item} value={skuId} onSelect={onSelect} hasAlertText={!skuId} />
        <Divider />
        <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
          <UnitPrice purchase={purchase} />
          <Quantity {...controls} />
        </Stack>
        <SkuDrawerPurchaseButton {...controls} action={action} skuId={skuId} />
      </Stack>
    </BottomSheetModal>
  )
}

function SkuDrawerPurchaseButton({
  action,
  skuId,
  ...controls
}: PurchaseControls & { action?: PurchaseAction; skuId?: string }) {
  const { item, purchase } = controls
  if (purchase.resale && !purchase.isSoldOut) return <ResaleButton {...{ item, skuId, purchase }} />
  return (
    <StorePurchaseButtons
      {...controls}
      buttons={[drawerButton(purchase, action)]}
      disabled={!skuId || purchase.disabled}
    />
  )
}
