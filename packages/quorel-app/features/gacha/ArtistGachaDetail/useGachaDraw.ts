import { useState } from 'react'
import type { GachaRollType } from '#/api/enumerations/gacha'
import type { GachasDetailConnectionFragment } from '#/api/fragments/gacha.generated'
import { gachaTicketId } from '#/components/gacha/gachaTicketId'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import type { ItemOf } from '#/shell/data/connection'
import { useAnalytics, useTrackWithKey } from '#/shell/services/analytics'
import { analyticsItemCategory } from '#/shell/services/analyticsItems'
import { type DrawCount, decideDraw, type Purse, priceOf, type RollQuestion } from '../draw/drawRules'
import { useRoll } from '../draw/useRoll'
import { type PurchaseStep, useTicketPurchase } from '../tickets/useTicketPurchase'

export type Gacha = ItemOf<NonNullable<GachasDetailConnectionFragment['edges']>[number]['node']>

type Open = { kind: RollQuestion | 'pointShortage' | 'ticketSheet'; gacha: Gacha; count: DrawCount }

interface Options {
  artistId: string
  gacha?: Gacha
  purse: Purse
  prepaidPointId?: string | null
  needsPersonalInfo: boolean
}

/** What follows a press on a draw button or on the balance: questions, purchases and the roll. */
export function useGachaDraw({ artistId, gacha, purse, prepaidPointId, needsPersonalInfo }: Options) {
  const { t } = useTranslator('gachaDetail')
  const { showMessage } = useMessage()
  const personalInfo = usePersonalInfoModal()
  const { analytics } = useAnalytics()
  const track = useTrackWithKey()

  const [open, setOpen] = useState<Open>()
  // The sheet of points may lie over that of tickets.
  const [isCharging, setIsCharging] = useState(false)
  const close = () => setOpen(undefined)
  // A question follows its gacha's price, and goes with the gacha.
  if (open && open.gacha !== gacha) setOpen(open.gacha.id === gacha?.id ? { ...open, gacha } : undefined)

  const roll = useRoll({
    event: 'click_rollGacha',
    artistId,
    fileOf: ({ mediumUri, uri }) => mediumUri || uri,
    onSettled: close,
  })

  const place = { gachaId: gacha?.id ?? '', artistId: gacha?.artistId }
  const trackCancel = (fields: object) =>
    track('click_cancel', { ...place, gachaTicketId, name: 'purchaseGachaTicket', ...fields })

  const purchase = useTicketPurchase((moment, { count, prepaidPoints }) => {
    if (moment === 'short')
      return track('error_insufficientPrepaidPoint', {
        prepaidPointId,
        gachaId: place.gachaId,
        name: 'gachaDetail',
      })
    analytics?.track(moment === 'sent' ? 'click_purchaseByPoint' : 'purchaseByPoint', {
      category: `${analyticsItemCategory.gachaTicket}/GachaDetail`,
      quantity: count,
      point: prepaidPoints ?? 0,
      gachaTicketId,
    })
  })

  function onClosePurchase({ at, pack }: PurchaseStep) {
    purchase.close()
    if (at === 'completion') close()
    else trackCancel({ prepaidPointId, type: 'modal', ...(at === 'confirmation' && { count: pack.count }) })
  }

  return {
    open,
    isCharging,
    roll,
    purchase,
    close,
    onClosePurchase,
    openChargeSheet: () => setIsCharging(true),
    closeChargeSheet: () => setIsCharging(false),
    openTicketSheet: () => gacha && setOpen({ kind: 'ticketSheet', gacha, count: 1 }),

    /** Also called when the sheet has gone after being closed from here. */
    onCancelTicketSheet() {
      if (open?.kind !== 'ticketSheet') return
      trackCancel({ type: 'bottomsheet' })
      close()
    },

    onBuyPoints(type: 'bottomsheet' | 'modal') {
      if (purchase.step) onClosePurchase(purchase.step)
      track('click_getPrepaidPoint', { ...place, prepaidPointId, name: 'gachaDetail', type })
      setIsCharging(true)
    },

    handleClickGachaTrigger(count: DrawCount) {
      if (!gacha) return
      if (needsPersonalInfo) return personalInfo.showModal?.()
      const kind = decideDraw(gacha, count, purse, !!runtimeConfig.modules.prepaidPoint)
      if (kind === 'notEnoughTickets') showMessage(t('notEnoughGachaTicket'))
      else setOpen({ kind, gacha, count })
    },

    onDraw(rollType: GachaRollType) {
      if (!open) return
      if (open.kind === 'ticketShortage' && priceOf(open.gacha, 1) > purse.balance)
        setOpen({ ...open, kind: 'confirmByPoint' })
      else void roll.roll(open, rollType)
    },
  }
}
