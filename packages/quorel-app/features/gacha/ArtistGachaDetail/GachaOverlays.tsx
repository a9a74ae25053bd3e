import { DialogButton } from 'quorel-ui'
import { CenteredDialog } from '#/components/overlays/CenteredDialog'
import { PrepaidPointChargeSheet } from '#/components/points/PrepaidPointChargeSheet'
import { useTranslator } from '#/i18n/useTranslator'
import { DrawStage } from '../draw/DrawStage'
import { RollQuestionModal } from '../draw/RollQuestionModal'
import { TicketPurchaseDialogs } from '../tickets/TicketPurchaseDialogs'
import { GachaTicketPurchaseSheet } from './GachaTicketPurchaseSheet'
import type { GachaDetailState } from './useArtistGachaDetail'

/** All that opens over the page for somebody who can draw. */
export default function GachaOverlays({ draw, purse, currentGacha, gachaTicket }: GachaDetailState) {
  const { open, roll, purchase } = draw
  return (
    <>
      <GachaTicketPurchaseSheet
        open={open?.kind === 'ticketSheet'}
        purse={purse}
        packs={currentGacha.data?.purchasableGachaTickets}
        src={gachaTicket?.thumbnails?.standard?.smallUri}
        onChoose={purchase.choose}
        onBuyPoints={() => draw.onBuyPoints('bottomsheet')}
        onClose={draw.onCancelTicketSheet}
      />
      <TicketPurchaseDialogs
        purchase={purchase}
        namespace="gachaDetail"
        onClose={draw.onClosePurchase}
        buyPoints={{ onClick: () => draw.onBuyPoints('modal') }}
      />
      <PrepaidPointChargeSheet
        open={draw.isCharging}
        onClose={draw.closeChargeSheet}
        pageName="gachaDetail"
      />
      <GachaPointShortageModal
        open={open?.kind === 'pointShortage'}
        onBuy={() => {
          draw.close()
          draw.openChargeSheet()
        }}
        onClose={draw.close}
      />
      {open && open.kind !== 'ticketSheet' && open.kind !== 'pointShortage' && (
        <RollQuestionModal
          {...open}
          kind={open.kind}
          balance={purse.balance}
          gachaRolling={roll.gachaRolling}
          onDraw={draw.onDraw}
          onClose={draw.close}
        />
      )}
      <DrawStage roll={roll} />
    </>
  )
}

function GachaPointShortageModal({
  onBuy,
  ...dialog
}: {
  open: boolean
  onBuy: () => void
  onClose: () => void
}) {
  const { t } = useTranslator('gachaDetail')
  return (
    <CenteredDialog
      {...dialog}
      title={t('purchasePointConfirmTitle')}
      content={t('purchasePointConfirmDesc')}
      cancelText={t('cancel')}
      buttons={<DialogButton onClick={onBuy}>{t('toBuy')}</DialogButton>}
    />
  )
}
