import ButtonBase from '@mui/material/ButtonBase'
import { useRef } from 'react'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { serviceFailure } from '#/shell/data/serviceFailure'
import type { Checkout } from '../readCheckout'

type Line = Pick<Checkout['cartItems'][number], 'item' | 'skuId'>

/** Says why an order was refused, and of which item. The next try withdraws it. */
export function useRefusalMessage(lines: readonly Line[], onChangeQuantity: () => void) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  const { showError, handleClose, withdraw } = useMessage()
  const shown = useRef<number[]>([])

  function tell(error: unknown) {
    const { errorCode, errors } = serviceFailure(error)
    if (errorCode === 'NEED_PATRON') return showError(t('needPatronErrorMessage'))
    if (!errors.some((entry) => entry.errorCode === 'ITEM_PURCHASE_LIMIT')) {
      const reasons = errors.flatMap(({ itemId, skuId, userMessage: reason }) => {
        const line = lines.find(
          ({ item, ...entry }) => item?.id === itemId && (entry.skuId ?? null) === (skuId ?? null),
        )
        const name = [line?.item?.title, line?.item?.sku?.unitName].filter(Boolean).join(' ')
        return name && reason ? t('itemRefusal', { name, reason }) : []
      })
      return showError(reasons.join('\n') || error)
    }
    const changeQuantity = (
      <ButtonBase
        onClick={() => {
          handleClose()
          onChangeQuantity()
        }}
        sx={{ typography: 'subtitle1', color: 'common.white', textDecoration: 'underline' }}
      >
        {t('changeQuantity')}
      </ButtonBase>
    )
    return showError(t('itemPurchaseLimitErrorMessage'), undefined, undefined, undefined, changeQuantity)
  }

  return {
    show: (error: unknown) => void shown.current.push(tell(error)),
    withdraw: () => withdraw(shown.current.splice(0)),
  }
}
