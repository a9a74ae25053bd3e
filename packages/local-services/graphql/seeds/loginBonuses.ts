import type { Store } from '../store.ts'
import { inDays } from './make.ts'

export const loginBonusIds = { daily: 'login-bonus', consecutive: 'continuous-login-bonus' }

type Gift = { point?: number; count?: number }

const points = (point: number): Gift => ({ point })
const tickets = (count: number): Gift => ({ count })
const nothing: Gift = {}

const calendars = {
  daily: [points(10), points(20), tickets(1), points(40), points(50), tickets(1), points(70)],
  consecutive: [
    points(10),
    points(20),
    tickets(1),
    nothing,
    nothing,
    nothing,
    tickets(2),
    points(50),
    nothing,
    points(100),
    tickets(5),
  ],
}

export function seedLoginBonuses(store: Store, ticketId: string) {
  for (const campaign of ['daily', 'consecutive'] as const) {
    const gifts = calendars[campaign]
    store.insert('LoginBonus', {
      id: loginBonusIds[campaign],
      startDate: inDays(-2),
      endDate: inDays(gifts.length - 2),
      createdAt: inDays(-10),
      todayTargetDate: 3,
      bonuses: gifts.map(({ point = null, count = null }, index) => ({
        type: point ? 'point' : count ? 'gachaTicket' : 'noBonus',
        bonusKey: String(index + 1),
        metadata: { point, count, gachaTicketId: count ? ticketId : null },
      })),
    })
  }
}
