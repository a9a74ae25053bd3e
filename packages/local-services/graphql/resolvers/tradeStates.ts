import type { Store } from '../store.ts'
import type { Row } from '../types.ts'

export type Trade = Row<'TradeNegotiation'>

export const isOver = ({ status, expiredAt }: Trade) =>
  status === 'in_progress' && (expiredAt ?? 0) < Date.now()

// A request that nobody answers in time fails by itself.
export const statusOf = (trade: Trade) => (isOver(trade) ? 'broken_off' : trade.status)

export const openTrades = (store: Store) =>
  store.filter('TradeNegotiation', (trade) => statusOf(trade) === 'in_progress')

/** The copies on both sides of the waiting requests. */
export const lockedSerialIds = (store: Store) =>
  new Set(
    openTrades(store)
      .flatMap(({ request, candidates }) => [
        ...(request?.providableItems ?? []),
        ...(candidates ?? []).flatMap(({ candidateItems }) => candidateItems ?? []),
      ])
      .map(({ itemSerialId }) => itemSerialId),
  )
