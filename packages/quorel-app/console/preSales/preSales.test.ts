import type { DeepPartial } from '@apollo/client/utilities'
import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { ConsolePreSaleDetailFragment } from '#/api/fragments/pre-sales.generated'
import { validate } from '#/i18n/validation/validate'
import { decodeCsv, parseCsv, toWinners } from './ConsoleLotteryCsvUpload/winners'
import { mergeFilters, noticeState, ticketEntries, ticketSummary } from './ConsoleLotteryManagements/rules'
import { applicantFigures, ticketFigures } from './ConsolePreSaleDetail/figures'
import {
  preSaleSchema,
  toPaymentMethodChoice,
  toPreSaleInput,
  toPreSaleValues,
} from './preSaleForm/preSaleValues'

const time = Date.UTC(2030, 0, 2, 3, 4)
const instant = '2030-01-02T03:04:00.000Z'
const terms = { purchasableCount: 4, purchasableStartedAt: time, purchasableEndedAt: time }
const stored = {
  id: 'sale',
  title: '先行',
  description: '詳細',
  note: '注意',
  startedAt: time,
  endedAt: time - 1,
  itemIds: ['b', 'a'],
  lottery: {
    ...terms,
    maxChoice: 2,
    applicationStartedAt: time,
    applicationEndedAt: time,
    resultNoticedAt: time,
  },
  firstComeFirstServed: terms,
} as NonNullable<Parameters<typeof toPreSaleInput>[2]>

test.each([
  [{ title: 'あ'.repeat(30), note: 'あ'.repeat(5000), purchasableCount: '8' }, []],
  [{ purchasableCount: '0' }, []],
  [{ purchasableCount: '-3' }, ['purchasableCount']],
  [
    { title: 'あ'.repeat(31), note: 'あ'.repeat(5001), purchasableCount: '9' },
    ['title', 'note', 'purchasableCount'],
  ],
  [{ purchasableCount: '', resultNoticedAt: null }, ['purchasableCount', 'resultNoticedAt']],
])('the rules of a new lottery, case %#', (change, failing) => {
  const { failures } = validate(preSaleSchema('lottery', false), {
    ...toPreSaleValues('lottery', stored),
    ...change,
  })
  expect(failures.map(({ path }) => path[0])).toEqual(failing)
})

test('an edit sends the block of its kind, with the stored limit and tickets', () => {
  const type = 'first_come_first_served'
  const { values, failures } = validate(preSaleSchema(type, true), {
    ...toPreSaleValues(type, stored),
    purchasableCount: undefined,
  })
  expect(failures).toEqual([])
  const input = toPreSaleInput(type, values, stored)
  expect(input).not.toHaveProperty('lottery')
  expect(input).toMatchObject({
    isPublished: false,
    itemIds: ['b', 'a'],
    paymentMethods: ['credit_card', 'konbini'],
    firstComeFirstServed: { purchasableCount: 4, purchasableStartedAt: instant },
  })
  expect([null, [], ['konbini' as const]].map(toPaymentMethodChoice)).toEqual(['both', 'both', 'konbini'])
})

test.each([
  [2, 2],
  [null, 3],
])('an edit leaves fans the wishes that they had: %s stored is %s', (maxChoice, wishes) => {
  const sale = { ...stored, lottery: { ...stored.lottery!, maxChoice } }
  const input = toPreSaleInput('lottery', toPreSaleValues('lottery', sale), sale)
  expect(input).toMatchObject({ lottery: { maxChoice: wishes } })
})

const counted = {
  applicantAggregation: {
    creditCard: { appliedCount: 20, purchasedCount: 5, failedCount: 1 },
    konbini: { appliedCount: 10, purchasedCount: 2, unpaidCount: 4 },
  },
}

test.each<[DeepPartial<ConsolePreSaleDetailFragment>, (number | null)[][]]>([
  [{ type: 'lottery', preSaleStatus: 'beforeReceiption', lottery: counted }, []],
  [{ type: 'lottery', preSaleStatus: 'accepting', lottery: counted }, [[30, 20, 10], Array(7).fill(null)]],
  [
    { type: 'lottery', preSaleStatus: 'expired', lottery: counted },
    [
      [30, 20, 10],
      [12, 6, 5, 1, 6, 2, 4],
    ],
  ],
  [{ type: 'first_come_first_served', preSaleStatus: 'accepting', lottery: counted }, [[0, 0, 0, 0, 0, 0]]],
])('applicant figures, case %#', (preSale, counts) => {
  const figures = applicantFigures(fixture<ConsolePreSaleDetailFragment>(preSale))
  expect(figures.map((rows) => rows.map(([, , count]) => count))).toEqual(counts)
})

test('a through ticket counts each day against what is bought or held', () => {
  const ticket = {
    purchasedNumber: 8,
    pendingPurchaseNumber: 2,
    metadata: { ticket: { throughTicket: [{ name: '初日' }, { name: '楽日' }] } },
    throughTicketUsedNumbers: [{ usedNumber: 3 }],
  }
  expect(ticketFigures(ticket as never).usage).toEqual([
    { name: '初日', used: 3, unused: 7 },
    { name: '楽日', used: 0, unused: 10 },
  ])
})

test.each([
  ['none', true, 'stepOne'],
  ['ready', undefined, 'stepTwo'],
  ['ready', false, 'stepTwo'],
  ['ready', true, 'stepTwo'],
  ['ready_for_notice', false, 'planned'],
  ['ready_for_notice', true, 'sent'],
  ['done', true, 'sent'],
  ['done', undefined, 'stepOne'],
  ['error', true, 'error'],
] as const)('the banner of %s, due: %s', (status, isDue, state) => {
  expect(noticeState(status, isDue)).toBe(state)
})

test('tickets as tokens of the filter', () => {
  const units = ['S', 'A'].map((unitName) => ({ id: `u${unitName}`, unitName }))
  const entries = ticketEntries([
    { id: 'seat', title: '指定席', skuSettings: { units } },
    { id: 'floor', title: '立見', skuSettings: { units: [] } },
  ])
  expect(entries.map(({ value, label }) => `${value} ${label}`)).toEqual([
    'seat:uS 指定席/S',
    'seat:uA 指定席/A',
    'floor 立見',
  ])
  expect(ticketSummary(entries, ['floor', 'seat:uA', 'seat:uS'])).toEqual({ title: '指定席', more: '+2' })
  expect(mergeFilters({ choices: ['floor'], choiceNumber: 2 }, { choices: [] })).toStrictEqual({
    choiceNumber: 2,
  })
})

test.each([
  [
    '\uFEFFwin,fullName,choice1,choice2,purchaseCountChoice2\r\n2,"森, 葵",a,b,3\r\n\r\n,石川,a,b,1\r\n ,藤田,a,b,1\r\n',
    [{ fullName: '森, 葵', win: '2', itemId: 'b', purchaseCount: '3' }],
  ],
  ['fullName;win;choice1\n森;4;a\n石川;;a', [{ fullName: '森', win: '4' }]],
  ['date,amount\n2030/01/02,500', []],
  ['', []],
])('winners of a file, case %#', (file, winners) => {
  expect(toWinners(parseCsv(file))).toEqual(winners)
})

test.each([
  ['UTF-8', [0xef, 0xbb, 0xbf, 0xe6, 0xa3, 0xae]],
  ['what Excel makes of it', [0x90, 0x58]],
])('a list of winners in %s names them', (_, name) =>
  expect(decodeCsv(Uint8Array.from([...name, 0x2c, 0x31]))).toBe('森,1'),
)
