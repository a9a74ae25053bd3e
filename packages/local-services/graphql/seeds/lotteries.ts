import { demoUids } from '../../accounts.ts'
import { drawLottery } from '../resolvers/lotteryDraw.ts'
import { readChoices } from '../resolvers/preSaleLotteries.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { hour, inDays, unitId } from './make.ts'
import { left, seedSaleTickets, types } from './preSales.ts'

type Sale = Partial<Row<'PreSale'>>
type Terms = NonNullable<Sale['lottery']>

const tickets = {
  'lottery-standing': { title: 'スタンディング', issuedNumber: null },
  'lottery-seats': {
    title: '指定席',
    price: 7000,
    ...left(120),
    ...types('lottery-seats', [
      ['S席', 9000, null],
      ['A席', null, null],
      ['お子さま', 0, null],
    ]),
  },
  'lottery-through': { title: '2日通し券', price: 9000, ...left(2) },
}

/** The period of a lottery whose applications end in so many days. */
export const closing = (days: number): Terms => ({
  applicationStartedAt: inDays(days - 10),
  applicationEndedAt: inDays(days),
  resultNoticedAt: inDays(days + 2),
  purchasableStartedAt: inDays(days + 2),
  purchasableEndedAt: inDays(days + 8),
})

const sales: [id: string, fields: Sale, terms?: Terms][] = [
  ['lottery-open', { title: 'オフィシャル先行抽選' }],
  ['lottery-single', { title: '当日引換券 抽選' }, { maxChoice: 1 }],
  ['lottery-before', { title: '2次先行抽選' }, closing(13)],
  ['lottery-after', { title: '最速先行抽選' }, closing(-1)],
  ['lottery-members', { title: 'メンバー先行抽選', isPremium: true, planId: 'neon_parade-standard-month' }],
  ['lottery-link', { title: 'ご招待者抽選', link: { clientId: 'demo-client', token: 'demo-token' } }],
  [
    'lottery-personal',
    { title: '記念品つき抽選' },
    { personalInformationRequirements: ['full_name', 'phone_number', 'address'] },
  ],
]

// The fan's applications, a lottery each. `wish` is drawn for real, with its order.
const applications: [
  id: string,
  title: string,
  closesIn: number,
  fields: Partial<Row<'PreSaleLotteryApplicant'>> & { wish?: number },
][] = [
  ['lottery-waiting', '東京公演 先行抽選', 5, {}],
  ['lottery-closed', '横浜公演 先行抽選', -1, { paymentMethod: 'konbini' }],
  ['lottery-won', '名古屋公演 先行抽選', -2, { status: '10_win', winChoiceNumber: 1 }],
  [
    'lottery-declined',
    '大阪公演 先行抽選',
    -3,
    { status: '20_waiting_payment', winChoiceNumber: 1, isPaymentError: true },
  ],
  ['lottery-konbini', '福岡公演 先行抽選', -4, { paymentMethod: 'konbini', wish: 3 }],
  ['lottery-paid', '札幌公演 先行抽選', -40, { wish: 2 }],
  ['lottery-lost', '仙台公演 先行抽選', -41, { status: '40_lose' }],
  ['lottery-invalid', '広島公演 先行抽選', -42, { status: '50_invalid', winChoiceNumber: 1 }],
  ['lottery-canceled', '追加公演 先行抽選', 6, { status: '60_canceled' }],
]

/** Lotteries of one concert, one for each way in which they differ and for each status of an application. */
export function seedLotteries(store: Store) {
  seedSaleTickets(store, 'lottery-open', tickets)
  const model = store.get('PreSale', 'neon_parade-event-3-sale-1')!
  const addSale = (id: string, fields: Sale, terms?: Terms) =>
    store.insert('PreSale', {
      ...model,
      id,
      description: '抽選で販売します。結果は、発表予定日にお知らせします。',
      note: '・お申し込みは1人1回、1つの希望につき4枚までです。\n・期限までにお支払いがない場合、当選は無効となります。',
      itemIds: Object.keys(tickets),
      lottery: { ...model.lottery, personalInformationRequirements: [], ...closing(7), ...terms },
      ...fields,
    })

  for (const sale of sales) addSale(...sale)
  store.insert('PreSale', {
    ...structuredClone(store.get('PreSale', 'mizuki-event-3-sale-1')!),
    id: 'lottery-joined',
    title: 'メンバー先行抽選',
    isPremium: true,
    planId: 'mizuki-standard-month',
  })

  const userId = demoUids.fan
  const choices = [unitId('lottery-seats', 1), unitId('lottery-seats', 2), 'lottery-standing']
  const counts = [2, 2, 1]
  for (const [preSaleId, title, closesIn, { wish, ...fields }] of applications) {
    const sale = addSale(preSaleId, { title }, closing(closesIn))
    const application = store.insert('PreSaleLotteryApplicant', {
      id: `${preSaleId}-${userId}`,
      preSaleId,
      userId,
      status: '30_waiting_lottery',
      winChoiceNumber: null,
      paymentMethod: 'credit_card',
      choices,
      purchaseCountChoices: counts,
      choiceItemDetails: readChoices(sale, choices, counts, store),
      appliedAt: inDays(closesIn - 9) + 5 * hour,
      isPaymentError: false,
      cartTransactionOrder: null,
      ...fields,
    })
    if (wish || fields.winChoiceNumber || fields.status === '40_lose')
      drawLottery({ preSaleId, winners: wish ? [{ userId, wish }] : [] }, store)
    const order = application.cartTransactionOrder
    for (const record of [order, order?.pendingPurchaseItem])
      if (record) record.createdAt = sale.lottery?.resultNoticedAt
  }
}
