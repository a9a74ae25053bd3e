import { useRef, useState } from 'react'
import { gachaTicketId } from '#/components/gacha/gachaTicketId'
import { hasBoughtTickets, readTraces, type Traces } from '#/components/gacha/traces'
import { useTranslator } from '#/i18n/useTranslator'
import type { Ask } from '#/shell/data/sendCharge'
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
  const sent = useRef<TicketPack>(undefined)
  const options = {
    keyed: false,
    history: routes.TicketOrders,
    cost: ({ inputs }: { inputs: { point: number } }) => ({ unit: 'points', amount: inputs.point }) as const,
    prepare: (_: unknown, ask: Ask) => readTraces(ask),
    recover(_: unknown, __: Ask, before: Traces) {
      const { count, prepaidPoints } = sent.current!
      const pack = { count: count ?? 0, points: prepaidPoints ?? 0 }
      return figures.askWith((ask) => hasBoughtTickets(ask, before, pack))
    },
    elsewhere: () => ({ text: t('purchaseCompleteDesc') }),
    afterwards: () => report?.('bought', sent.current!),
  }
  const single = useCharge(PurchaseGachaTicketByPointDocument, options)
  const bulk = useCharge(PurchaseGachaTicketByPointInBulkDocument, options)

  async function buy(pack: TicketPack) {
    if (sent.current) return
    sent.current = pack
    report?.('sent', pack)
    const point = pack.prepaidPoints ?? 0
    const result = await (pack.count === 1
      ? single.charge({ gachaTicketId, inputs: { count: 1, point } })
      : bulk.charge({ gachaTicketId, inputs: { point } }))
    sent.current = undefined

    if (result.outcome === 'done') return setStep({ at: 'completion', pack })
    const errorCode = result.outcome === 'refused' && serviceFailure(result.error).errorCode
    if (errorCode === 'INSUFFICIENT_PREPAID_POINT_BALANCE') {
      report?.('short', pack)
      return setStep({ at: 'shortage', pack })
    }
    setStep(undefined)
    figures.showFailure(result)
  }

  return {
    step,
    purchasing: single.busy || bulk.busy,
    choose: (pack: TicketPack) => setStep({ at: 'confirmation', pack }),
    buy,
    close: () => setStep(undefined),
  }
}
