import type { TradeBoxFragment } from '#/api/fragments/trades.generated'
import type { DrawnTrade } from '#/components/trades/TradeSummary'
import type { CreateTradeRequestInput } from '#/schema/types.generated'
import type { Holding, Serial } from './tradeSteps'

type Side = { holding: Holding; serial: Serial }
type Sides = { offered: Side; wanted: Side }

const named = ({ holding, serial }: Side) => [{ itemId: holding.item?.id, serialId: serial.serialId }]
const drawn = ({ holding, serial }: Side) => [{ item: holding.item, itemSerial: serial }]

export const toPreview = ({ offered, wanted }: Sides): DrawnTrade => ({
  status: 'in_progress',
  formattedCreatedAt: null,
  request: { requestedByUser: offered.holding.user, providableItems: drawn(offered) },
  candidates: [{ user: wanted.holding.user, candidateItems: drawn(wanted) }],
})

export function toInputs({ offered, wanted }: Sides, content: string): CreateTradeRequestInput {
  const requestedByUserId = offered.holding.user?.id ?? ''
  return {
    requestedByUserId,
    providableItems: named(offered),
    candidateUserId: wanted.holding.user?.id,
    candidateItems: named(wanted),
    requestItemId: wanted.holding.item?.id,
    // The service expects the writer here, not the item's artist.
    requestComment: { content, artistId: requestedByUserId },
  }
}

/** A serial is in one open trade at most, so the two serials tell the request. */
export const isRequestOf = (inputs: CreateTradeRequestInput) => (trade: TradeBoxFragment) =>
  trade.request?.providableItems?.[0]?.itemSerial?.id === inputs.providableItems?.[0]?.serialId &&
  trade.candidates?.[0]?.candidateItems?.[0]?.itemSerial?.id === inputs.candidateItems?.[0]?.serialId
