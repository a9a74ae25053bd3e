import { expect, test } from 'vitest'
import { type BonusCampaign, bonusDay } from './bonusDay'

const types = { p: 'point', t: 'gachaTicket', '-': 'noBonus' }

/** A letter a day: points, a ticket or nothing. */
function campaign(days: string, today: number | null, received: number) {
  const bonuses = [...days].map((day, index) => ({ type: types[day as 'p'], bonusKey: String(index + 1) }))
  const loginBonusUser = { obtainedBonuses: bonuses.slice(0, received) }
  return { bonuses, todayTargetDate: today, loginBonusUser } as BonusCampaign
}

const get = { isOpen: true, button: 'getBonus', isDisabled: false, next: undefined }

test.each([
  ['a day with a bonus', campaign('pt-p', 2, 1), { ...get, today: { bonusKey: '2' } }],
  ['a day that was received', campaign('pt-p', 2, 2), { isOpen: false }],
  [
    'an empty day, three days before a ticket',
    campaign('p---tp', 2, 1),
    { button: 'next', isDisabled: false, next: { inDays: 3, bonus: { type: 'gachaTicket' } } },
  ],
  ['an empty day with only empty ones left', campaign('p--', 2, 1), { button: 'next', isDisabled: true }],
  ['a day that the calendar lacks', campaign('-p', 9, 0), { ...get, today: undefined }],
  ['no day at all', campaign('pp', null, 0), { button: 'close' }],
  ['a user without a record', { ...campaign('pp', 1, 0), loginBonusUser: null }, get],
])('%s', (_, given, expected) => {
  expect(bonusDay(given)).toMatchObject(expected)
})
