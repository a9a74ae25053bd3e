import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import {
  back,
  type Choice,
  type Holding,
  next,
  type Serial,
  selectableSerials,
  start,
  type Wizard,
} from './tradeSteps'

const free = fixture<Serial>({ serialId: 'free' })
const other = fixture<Serial>({ serialId: 'other' })
const used = fixture<Serial>({ serialId: 'used', isUsed: true })
const locked = fixture<Serial>({ serialId: 'locked', isProtected: true })
const holding = (serials: Serial[], fields: Partial<Holding> = {}) =>
  fixture<Holding>({ item: { id: 'own' }, serials, ...fields })

const toDetail = [{ serial: other }, { itemId: 'own' }]
const confirmed = [...toDetail, {}]

type Case = [string, (Choice | 'back')[], { own?: Holding; theirs?: Holding }, Partial<Wizard> | undefined]

test.each<Case>([
  ['back from the first step leaves', ['back'], {}, undefined],
  ['back past their only serial leaves', [{ serial: free }, 'back'], { theirs: holding([free]) }, undefined],
  ['back to their serials', [{ serial: free }, 'back'], { theirs: holding([free, locked]) }, { step: 0 }],
  [
    'the only own serial is taken',
    confirmed,
    { own: holding([free]) },
    { step: 4, wanted: other, offered: free },
  ],
  ['and skipped on the way back', [...confirmed, 'back'], { own: holding([free]) }, { step: 2 }],
  ['unless it is protected', confirmed, { own: holding([locked]) }, { step: 3, offered: undefined }],
  ['or a used ticket', confirmed, { own: holding([used], { type: 'ticket' }) }, { step: 3 }],
  ['several serials are offered, free or not', confirmed, { own: holding([free, locked]) }, { step: 3 }],
  [
    'and offered again on the way back',
    [...confirmed, { serial: free }, 'back'],
    { own: holding([free, other]) },
    { step: 3, offered: free },
  ],
  ['nothing is confirmed before it has come', confirmed, {}, { step: 2 }],
  ['nor a protected holding', confirmed, { own: holding([free], { isUserProtected: true }) }, { step: 2 }],
  [
    'nor the holding of the item chosen before',
    [...toDetail, 'back', { itemId: 'second' }, {}],
    { own: holding([free]) },
    { step: 2, itemId: 'second' },
  ],
])('%s', (_, moves, { own, theirs }, expected) => {
  const wizard = moves.reduce<Wizard | undefined>(
    (at, move) => at && (move === 'back' ? back(at, theirs) : next(at, move, own)),
    start,
  )
  expect(wizard).toEqual(expected && expect.objectContaining(expected))
})

test('use rules out a ticket alone', () => {
  const serials = [used, locked, free]
  expect(selectableSerials(holding(serials, { type: 'ticket' }))).toEqual([free])
  expect(selectableSerials(holding(serials, { type: 'audio' }))).toEqual([used, free])
})
