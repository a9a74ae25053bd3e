import { DialogButton, InformationModal } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import type { DetailedItem } from './itemRecords'

interface NotTradeableNoticeProps {
  open: boolean
  item?: Pick<DetailedItem, 'sku'> | null
  onClose: () => void
}

/** Says why the trade button does nothing. */
export function NotTradeableNotice({ open, item, onClose }: NotTradeableNoticeProps) {
  const { t } = useTranslator('userItemDetail')
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('notTradeConfirmTitle')}
      content={t(item?.sku ? 'notTradeConfirmSKUDesc' : 'notTradeConfirmDesc')}
      buttons={<DialogButton onClick={onClose}>OK</DialogButton>}
    />
  )
}
