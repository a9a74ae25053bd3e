import { type ButtonProps, DialogButton, InformationModal } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { routes } from '#/shell/navigation/routes'
import { EarlierDoubt } from '../EarlierDoubt'
import type { PurchaseStep, TicketPurchase } from './useTicketPurchase'

const purchaseOperations = ['PurchaseGachaTicketByPoint', 'PurchaseGachaTicketByPointInBulk']

interface Props {
  purchase: TicketPurchase
  namespace: 'gachaDetail' | 'ticketCharge'
  /** Any step was left without its confirming button; the completion also with it. */
  onClose: (step: PurchaseStep) => void
  buyPoints: Pick<ButtonProps, 'href' | 'onClick'>
}

export function TicketPurchaseDialogs({ purchase, namespace, onClose, buyPoints }: Props) {
  const { t } = useTranslator(namespace)
  const { step, purchasing } = purchase
  if (!step) return null
  const { pack } = step
  const close = () => purchasing || onClose(step)

  const { button, ...dialog } = {
    confirmation: {
      title: t('purchaseConfirmTitle'),
      content: t('purchaseConfirmDesc', { count: pack.count ?? 0, price: formatAmount(pack.prepaidPoints) }),
      cancelText: t('cancel'),
      button: { children: t('toBuy'), loading: purchasing, onClick: () => purchase.buy(pack) },
    },
    completion: {
      title: t('purchaseCompleteTitle'),
      content: t('purchaseCompleteDesc'),
      button: { children: t('ok'), onClick: close },
    },
    shortage: {
      title: t('purchaseErrorTitle'),
      content: t('purchaseErrorDesc'),
      cancelText: t('cancel'),
      button: { children: t('buyPoints'), ...buyPoints },
    },
  }[step.at]

  return (
    <InformationModal
      key={step.at}
      open
      onClose={close}
      {...dialog}
      buttons={
        <>
          {step.at === 'confirmation' && (
            <EarlierDoubt operations={purchaseOperations} history={routes.TicketOrders} />
          )}
          <DialogButton {...button} />
        </>
      }
    />
  )
}
