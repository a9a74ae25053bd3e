import { SalesStatus } from '#/api/enumerations/items'
import { useTranslator } from '#/i18n/useTranslator'
import type { StoreItem } from './storeItem'

const lowStock = 9

export function StoreItemStockLabel({
  item,
  remainingNumber,
}: {
  item: StoreItem
  remainingNumber?: number
}) {
  const { t } = useTranslator('artistStore')
  const line = (text: string) => <span className="stock">{text}</span>
  if (item.salesStatus === SalesStatus.Stopped) return line(t('stopped'))
  if (!item.issuedNumber || remainingNumber === undefined) return null
  if (remainingNumber <= 0) return line(t('soldout'))
  if (item.hideSalesNumber) return null
  return (
    <span className="stock">
      <span>{t('remaining')}</span>
      <span>
        <span className={remainingNumber <= lowStock ? 'left few' : 'left'}>{remainingNumber}</span>/
        {item.issuedNumber}
      </span>
    </span>
  )
}
