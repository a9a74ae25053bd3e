import { useRef, useState } from 'react'
import { gachaTicketId } from '#/components/gacha/gachaTicketId'
import { findTickets } from '#/components/gacha/ticketMovements'
import { useTranslator } from '#/i18n/useTranslator'
import type { Sent } from '#/shell/data/claims'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { useCharge } from '#/shell/data/useCharge'
import { routes } from '#/shell/navigation/routes'
import type { Gacha } from '../ArtistGachaDetail/useGachaDraw'
import { useFigures } from '../useFigures'
import {
  PurchaseGachaTicketByPointDocument,
  PurchaseGachaTicketByPointInBulkDocument,
} from './tickets.generated'

/** `prepaidPoints` are what is debited. */
export type TicketPack = Pick<
  NonNullable<Gacha['purchasableGachaTickets']>[number],
  'count' | 'displayCount' | 'prepaidPoints'
>

export type PurchaseStep = { at: 'confirmation' | 'completion' | 'shortage'; pack: TicketPack }

export type TicketPurchase = ReturnType<typeof useTicketPurchase>

/** From a tap on a pack of tickets to the completion. `TicketPurchaseDialogs` draws it. */
export function useTicketPurchase(report?: (moment: 'sent' | 'bought' | 'short', pack: TicketPack) => void) {
  const { t } = useTranslator('gachaDetail')
  const figures = useFigures()
  const [step, setStep] = useState<PurchaseStep>()
  const isBuying = useRef(false)
  /** By what they cost, which alone is sent of some. */
  const packs = useRef(new Map<number, TicketPack>()).current
  type Variables = { inputs: { point: number } }
  const options = {
    keyed: false,
    history: routes.TicketOrders,
    cost: ({ inputs }: Variables) => ({ unit: 'points', amount: inputs.point }) as const,
    recover({ inputs }: Variables, _: unknown, sent: Sent) {
      const count = packs.get(inputs.point)?.count
      return figures.askWith((ask) =>
        findTickets(ask, sent, (entry) => entry.count === count && /^purchase/.test(entry.orderType ?? '')),
      )
    },
    elsewhere: () => ({ text: t('purchaseCompleteDesc') }),
    afterwards: (_: unknown, { inputs }: Variables) => report?.('bought', packs.get(inputs.point)!),
  }
  const single = useCharge(PurchaseGachaTicketByPointDocument, options)
  const bulk = useCharge(PurchaseGachaTicketByPointInBulkDocument, options)

  async function buy(pack: TicketPack) {
    if (isBuying.current) return
    isBuying.current = true
    report?.('sent', pack)
    const point = pack.prepaidPoints ?? 0
    packs.set(point, pack)
    const onBought = () => setStep({ at: 'completion', pack })
    const result = await (pack.count === 1
      ? single.charge({ gachaTicketId, inputs: { count: 1, point } }, onBought)
      : bulk.charge({ gachaTicketId, inputs: { point } }, onBought))
    isBuying.current = false

    if (result.outcome === 'done') return
    const errorCode = result.outcome === 'refused' && serviceFailure(result.error).errorCode
    if (errorCode === 'INSUFFICIENT_PREPAID_POINT_BALANCE') {
      report?.('short', pack)
      return setStep({ at: 'shortage', pack })
    }
    setStep(undefined)
    void figures.showFailure(result)
  }

  return {
    step,
    purchasing: single.busy || bulk.busy,
    choose: (pack: TicketPack) => setStep({ at: 'confirmation', pack }),
    buy,
    close: () => setStep(undefined),
  }
}
