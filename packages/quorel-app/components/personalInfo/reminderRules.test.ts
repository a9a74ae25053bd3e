import { expect, test } from 'vitest'
import { createReminderRules } from './reminderRules'

const owing = { id: 'u', isMembershipPersonalInformationRequired: true }
const artist = (id: string, isPersonalInformationRequired: boolean) => ({
  id,
  patron: { id: `patron-${id}`, isPersonalInformationRequired },
})

test('an artist reminds once for each need', () => {
  const shouldRemind = createReminderRules()
  const visit = (id: string, required: boolean) =>
    shouldRemind({ user: owing, artist: artist(id, required) }, false)
  expect([
    visit('a', true),
    visit('a', true),
    visit('b', true),
    visit('a', false),
    visit('a', true),
    visit('b', true),
  ]).toEqual([true, false, true, false, true, false])
})

test('the own profile reminds once', () => {
  const shouldRemind = createReminderRules()
  expect(shouldRemind({ user: owing }, false)).toBe(false)
  expect(shouldRemind({ user: owing }, true)).toBe(true)
  expect(shouldRemind({ user: owing }, true)).toBe(false)
})
