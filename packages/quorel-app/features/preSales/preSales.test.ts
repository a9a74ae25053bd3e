import { afterEach, describe, expect, test, vi } from 'vitest'
import type { PersonalInformationRequirement } from '#/api/enumerations/items'
import { fixture } from '#/api/fixture'
import type { Customer } from '#/components/customer/missingRequirements'
import { routes } from '#/shell/navigation/routes'
import { availabilityOf, type ResalableTicket } from './FirstComeFirstServedDetail/availability'
import { choiceBill } from './fees'
import { nextStep } from './road'
import { boundOf, fitChoice, toChoice, type Unit } from './tickets'

describe('the next step', () => {
  const address = { postalCode: '1500001', prefecture: '東京都', city: '渋谷区', line1: '1-2-3', line2: '' }
  const phone = { phoneNumber: '08011112222', isPhoneNumberVerified: true }

  test.each<[string, PersonalInformationRequirement[] | null, Partial<Customer> | null, string]>([
    ['nothing is asked', null, null, routes.FirstComeFirstServedConfirmation],
    ['no user has nothing', ['full_name'], null, routes.LotteryUserInfo],
    ['a birthday is missing', ['birthday', 'phone_number'], phone, routes.LotteryUserInfo],
    ['an unverified number', ['phone_number'], { phoneNumber: '08011112222' }, routes.LotteryUserInfo],
    ['the profile comes before the address', ['address', 'gender'], {}, routes.LotteryUserInfo],
    [
      'no city',
      ['phone_number', 'address'],
      { ...phone, address: { ...address, city: '' } },
      routes.LotteryDeliveryInfo,
    ],
    ['no building is needed', ['address'], { address }, routes.FirstComeFirstServedConfirmation],
  ])('%s', (_, requirements, user, route) => {
    expect(nextStep('first_come_first_served', requirements, user)).toBe(route)
  })

  test('a lottery ends at its own confirmation', () => {
    expect(nextStep('lottery', ['phone_number'], phone)).toBe(routes.LotteryConfirmation)
  })
})

describe('the bill of three tickets', () => {
  const fees = {
    collections: [
      { fee: 300, per: 'order' },
      { fee: 200, per: 'item' },
    ],
    konbini: { fee: 150, per: 'item' },
    shipping: { fee: 600, per: 'order' },
  }

  test.each([
    ['by card, without shipping', undefined, 'credit_card', [15_000, 300, 600], 15_900],
    ['the convenience store takes its fee once', undefined, 'konbini', [15_000, 300, 600, 150], 16_050],
    ['a type with its own price', 7000, 'credit_card', [21_000, 300, 600], 21_900],
    ['a type without a price', null, 'credit_card', [15_000, 300, 600], 15_900],
    ['a type priced 0', 0, 'credit_card', [0, 300, 600], 900],
  ] as const)('%s', (_, price, way, amounts, total) => {
    const unit = price === undefined ? undefined : fixture<Unit>({ id: 'u', price })
    const ticket = fixture<Parameters<typeof choiceBill>[0]['ticket']>({ id: 't', price: 5000, fees })
    const bill = choiceBill({ ticket, unit, count: 3 }, way, '代金')
    expect([bill.lines.map(({ amount }) => amount), bill.total]).toEqual([amounts, total])
  })
})

const ticket = (left: number | null, units?: Unit[]) =>
  fixture<ResalableTicket>({
    id: 't',
    issuedNumber: left === null ? null : 100,
    purchasedNumber: 95 - (left ?? 0),
    pendingPurchaseNumber: 5,
    skuSettings: units && { units },
  })
const type = (left: number, stock: number | null = 20) =>
  fixture<Unit>({ id: 'sku:a-1', stock, purchasedNumber: 19 - left, pendingPurchaseNumber: 1 })

test.each([
  ['10 left', ticket(10), undefined, 'onSale'],
  ['9 left', ticket(9), undefined, 'fewLeft'],
  ['1 left', ticket(1), undefined, 'fewLeft'],
  ['the last ones held for payment', ticket(0), undefined, 'soldOut'],
  ['oversold', ticket(-2), undefined, 'soldOut'],
  ['unlimited', ticket(null), undefined, 'onSale'],
  ['a type with 9 left', ticket(50), type(9), 'fewLeft'],
  ['a type without a stock', ticket(3), type(0, null), 'onSale'],
  ['a type with a stock of 0', ticket(3), type(0, 0), 'onSale'],
  ['a type without a stock, its ticket sold out', ticket(0), type(0, null), 'soldOut'],
])('the stock word: %s', (_, item, unit, stock) => {
  expect(availabilityOf(item, unit)).toMatchObject({ stock, disabled: stock === 'soldOut' })
})

test.each([
  ['the limit of the sale', ticket(50), undefined, 4, 4],
  ['8 without one', ticket(null), undefined, undefined, 8],
  ['the tickets left', ticket(3), undefined, 4, 3],
  ['what is left of the type', ticket(50), type(2), 4, 2],
  ['a limited type of an unlimited ticket', ticket(null), type(2), 4, 2],
  ['a type without a stock follows its ticket', ticket(3), type(0, 0), 4, 3],
  ['nothing when oversold', ticket(-2), undefined, 4, 0],
])('the bound: %s', (_, item, unit, limit, bound) => {
  expect(boundOf({ ticket: item, unit }, limit)).toBe(bound)
})

describe('a choice from an address', () => {
  const typed = ticket(50, [type(2)])

  test.each([
    [4, 4],
    [5, 1],
    [0, 1],
    [-3, 1],
    [1.5, 1],
    [Number.NaN, 1],
  ])('a quantity of %d becomes %d', (count, fitted) => {
    expect(fitChoice({ itemId: 't', count }, [ticket(50)], 4)?.count).toBe(fitted)
  })

  test('keeps its type', () => {
    const choice = { itemId: 't', skuId: 'sku:a-1', count: 2 }
    expect(toChoice(fitChoice(choice, [typed])!)).toEqual(choice)
  })

  test.each([
    ['a ticket of another sale', 'other', '', ticket(50)],
    ['a sold-out ticket', 't', '', ticket(0)],
    ['an unknown type', 't', 'sku:b', typed],
    ['no type of a ticket with types', 't', '', typed],
    ['a sold-out type', 't', 'sku:a-1', ticket(50, [type(0)])],
  ])('%s leaves the slot empty', (_, itemId, skuId, item) => {
    expect(fitChoice({ itemId, skuId, count: 1 }, [item])).toBeUndefined()
  })
})

describe('the resale of what is sold out', () => {
  const [startedAt, endedAt] = [1e12, 2e12]
  const resalable = (item: ResalableTicket) =>
    fixture<ResalableTicket>({
      ...item,
      resaleEnabled: true,
      metadata: { ticket: { resalePeriod: { startedAt, endedAt } } },
    })
  const [plain, typed] = [resalable(ticket(0)), resalable(ticket(0, [type(0)]))]
  afterEach(() => vi.restoreAllMocks())

  test.each([
    ['a ticket links to it', plain, undefined, 1.5e12, [true, false, '/resale/application/t']],
    ['a ticket with types leads to them', typed, undefined, 1.5e12, [false, true, undefined]],
    [
      'a type links with its id',
      typed,
      type(0),
      1.5e12,
      [true, false, '/resale/application/t?skuId=sku-a-1'],
    ],
    ['not at its very start', plain, undefined, startedAt, [true, false, undefined]],
    ['nor at its very end', typed, undefined, endedAt, [true, false, undefined]],
    ['nor where it is off', { ...plain, resaleEnabled: false }, undefined, 1.5e12, [true, false, undefined]],
  ])('%s', (_, item, unit, time, expected) => {
    vi.spyOn(Date, 'now').mockReturnValue(time)
    const { disabled, hasResale, resalePath } = availabilityOf(item, unit)
    expect([disabled, hasResale, resalePath]).toEqual(expected)
  })
})
