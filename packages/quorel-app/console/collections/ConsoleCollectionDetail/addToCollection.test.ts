import { expect, test, vi } from 'vitest'
import type { ChargeOutcome } from '#/shell/data/useCharge'
import { addToCollection } from './addToCollection'

const error = new Error('service')
const done = { outcome: 'done', data: null } as const
const fails = (message: string) => () => Promise.reject(new Error(message))
const works = async () => {}
const unsigned = fails('unsigned')

const cases = {
  'a registered item stays': [{ register: works }, 'done', 0],
  'a failed registration takes it out': [{ register: unsigned }, 'unsigned', 1],
  'a refused item is not taken out: it may have been in before': [
    { adding: { outcome: 'refused', error }, register: unsigned },
    'refused',
    0,
  ],
  'an item in doubt is taken out of an NFT collection': [
    { adding: { outcome: 'unknown', error }, register: unsigned, remove: fails('not in') },
    'unknown',
    1,
  ],
  'but not out of a plain one': [{ adding: { outcome: 'unknown', error } }, 'unknown', 0],
  'a failed removal is what is told': [{ register: unsigned, remove: fails('stuck') }, 'stuck', 1],
  'unless only its answer was lost': [
    { register: unsigned, remove: fails('lost'), isIn: false },
    'unsigned',
    1,
  ],
} satisfies Record<string, [Given, string, number]>

type Given = {
  adding?: ChargeOutcome<unknown>
  register?: typeof works
  remove?: typeof works
  isIn?: boolean
}

test.each(Object.entries<[Given, string, number]>(cases))('%s', async (_, [given, told, removals]) => {
  const remove = vi.fn(given.remove ?? works)
  const result = await addToCollection({
    add: async () => given.adding ?? done,
    register: given.register,
    remove,
    isInCollection: async () => given.isIn ?? true,
  }).then(
    ({ outcome }) => outcome,
    ({ message }) => message,
  )
  expect([result, remove.mock.calls.length]).toEqual([told, removals])
})
