import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { Choice, Ticket, Unit } from '../tickets'
import { fitSlots, takenBy } from './wishes'

const plain = fixture<Ticket>({ id: 'plain' })
const [front, rear] = [fixture<Unit>({ id: 'front' }), fixture<Unit>({ id: 'rear' })]
const seats = fixture<Ticket>({ id: 'seats', skuSettings: { units: [front, rear] } })
const gone = fixture<Ticket>({ id: 'gone', issuedNumber: 10, purchasedNumber: 6, pendingPurchaseNumber: 4 })

const wish = (itemId: string, skuId?: string, count = 2) => ({ itemId, skuId, count })
const fit = (choices: (Choice | undefined)[], maxChoice = 3) =>
  fitSlots(choices, [plain, seats, gone], { maxChoice, limit: 4 })

test.each<[string, (Choice | undefined)[], string, number?]>([
  ['nothing is one empty slot', [], '-'],
  [
    'two types of one ticket are two wishes',
    [wish('seats', 'rear'), wish('seats', 'front')],
    'rear×2 front×2',
  ],
  ['one wish counts once', [wish('plain'), wish('plain', undefined, 3)], 'plain×2'],
  ['a ticket that has left makes room at the end', [wish('other'), wish('gone'), wish('plain')], 'plain×2 -'],
  [
    'a count from an address is 1 unless it fits',
    [wish('plain', undefined, NaN), wish('seats', 'rear', -3)],
    'plain×1 rear×1',
  ],
  ['no more than the lottery takes', [wish('plain'), wish('seats', 'rear'), undefined], 'plain×2', 1],
])('%s', (_, choices, shown, maxChoice) => {
  const slots = fit(choices, maxChoice).map((slot) =>
    slot ? `${(slot.unit ?? slot.ticket).id}×${slot.count}` : '-',
  )
  expect(slots.join(' ')).toBe(shown)
})

test('a ticket with types stays open until each is taken', () => {
  const some = fit([wish('plain'), wish('seats', 'rear'), undefined])
  expect([takenBy(some, plain), takenBy(some, seats)]).toEqual([1, undefined])
  expect([takenBy(some, seats, front), takenBy(some, seats, rear)]).toEqual([undefined, 2])
  const both = fit([wish('seats', 'front'), wish('seats', 'rear')])
  expect([takenBy(both, plain), takenBy(both, seats)]).toEqual([undefined, 'all'])
})
