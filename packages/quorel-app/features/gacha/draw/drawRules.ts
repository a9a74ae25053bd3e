import { GachaRollType } from '#/api/enumerations/gacha'
import type { GachaOrderDetailFragment } from '#/api/fragments/gacha.generated'

export type DrawCount = 1 | 10

/** A gacha on its own page as on that of its prizes. */
export type DrawnGacha = NonNullable<GachaOrderDetailFragment['gacha']>

export type Stock = Pick<DrawnGacha, 'isLimited' | 'remainingLimitedItemCount' | 'totalLimitedItemCount'>

/** The price is that of one draw, in points. */
export type Offer = Stock & Pick<DrawnGacha, 'gachaRollType' | 'price'>

export interface Purse {
  tickets: number
  balance: number
}

/** The questions whose yes sends a roll. */
export type RollQuestion = 'confirmByTicket' | 'confirmByPoint' | 'ticketShortage'

export const isPointOnly = ({ gachaRollType }: Offer) => gachaRollType === GachaRollType.PrepaidPoint

export const priceOf = ({ price }: Offer, count: number) => (price ?? 0) * count

/** The film between the answer and the reward. */
export const standbyOf = ({ standByAnimations }: Pick<DrawnGacha, 'standByAnimations'>, count: DrawCount) =>
  standByAnimations?.[count === 10 ? 'bulk' : 'single']?.uri

export const hasStockFor = ({ isLimited, remainingLimitedItemCount }: Stock, count: number) =>
  !isLimited || (remainingLimitedItemCount ?? 0) >= count

export function remainingColor(stock: Stock, disabled: boolean) {
  if (disabled) return 'text.hint'
  const share = (stock.remainingLimitedItemCount ?? 0) / (stock.totalLimitedItemCount ?? 0)
  return share < 0.2 ? 'error.text' : 'text.primary'
}

/** What a draw button of the gacha's page leads to. */
export function decideDraw(
  gacha: Offer,
  count: DrawCount,
  { tickets, balance }: Purse,
  hasPointModule: boolean,
): RollQuestion | 'pointShortage' | 'ticketSheet' | 'notEnoughTickets' {
  const canPay = balance >= priceOf(gacha, count)
  if (isPointOnly(gacha)) return canPay ? 'confirmByPoint' : 'pointShortage'
  if (tickets >= count) return 'confirmByTicket'
  if (!gacha.price) return hasPointModule ? 'ticketSheet' : 'notEnoughTickets'
  return count === 1 && canPay ? 'ticketShortage' : 'ticketSheet'
}

/** What Draw Again asks. The result page sells nothing, so a draw that can't be paid or given has no question. */
export function decideDrawAgain(
  gacha: Offer,
  count: DrawCount,
  { tickets, balance }: Purse,
): RollQuestion | null {
  if (!hasStockFor(gacha, count)) return null
  const canPay = balance >= priceOf(gacha, count)
  if (isPointOnly(gacha)) return canPay ? 'confirmByPoint' : null
  if (tickets >= count) return 'confirmByTicket'
  return gacha.price && canPay ? 'ticketShortage' : null
}
