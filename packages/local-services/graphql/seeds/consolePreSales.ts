import { demoUids } from '../../accounts.ts'
import { drawLottery } from '../resolvers/lotteryDraw.ts'
import { placeOrder } from '../resolvers/orders.ts'
import { readChoices } from '../resolvers/preSaleLotteries.ts'
import type { Store } from '../store.ts'
import type { Context, Row } from '../types.ts'
import { artistSeeds, newUser } from './artists.ts'
import { closing } from './lotteries.ts'
import { at, hour, inDays, range, unitId } from './make.ts'
import { types } from './preSales.ts'

type Sale = Row<'PreSale'>
type NoticeStatus = NonNullable<Sale['lottery']>['resultNoticeStatus']

const { key } = artistSeeds[0]!

const names = range(24).map(
  (index) =>
    `${at(['森', '石川', '藤田', '岡本', '長谷川', '村上', '近藤'], index)} ${at(['葵', '悠真', '結衣', '湊', '芽依'], index)}`,
)
const people = names.map((_, index) => `applicant${index + 1}`)

function seedPeople(store: Store) {
  const { credit, address } = store.get('User', demoUids.fan)!
  people.forEach((id, index) => {
    store.insert('User', {
      ...newUser(id, names[index]!.split(' ')[1]!, `${id}@example.com`),
      fullName: names[index],
      phoneNumber: `080555502${10 + index}`,
      isPhoneNumberVerified: index % 4 !== 1,
      address: index % 4 === 1 ? null : structuredClone(address),
      credit: structuredClone(credit),
      isCardDeclined: index === 2,
    })
  })
}

const tickets: Record<string, Partial<Row<'Item'>>> = {
  'advance-standing': { title: '立見券', price: 4000 },
  'advance-seats': {
    title: 'ホール指定席',
    price: 6000,
    ...types('advance-seats', [
      ['SS席', 9800, null],
      ['一般席', null, null],
    ]),
  },
  'advance-through': { title: '全日程 通し券', price: 12000 },
  'advance-points': { title: '配信視聴券', price: 1500, paymentType: 'prepaid_point' },
  'advance-gone': { title: '最前列 記念席', price: 15000, issuedNumber: 3 },
}

const lotteries: [id: string, title: string, closesIn: number, status: NoticeStatus][] = [
  ['before', '4次抽選', 14, 'none'],
  ['open', '3次抽選', 4, 'none'],
  ['none', '2次抽選', -1, 'none'],
  ['ready', '学生限定抽選', -1, 'ready'],
  ['ready_for_notice', '親子席抽選', -1, 'ready_for_notice'],
  ['processing', '地元先行抽選', -2, 'processing'],
  ['error', 'CD購入者抽選', -3, 'error'],
  ['done', '1次抽選', -4, 'done'],
]

const firstCome: [id: string, title: string, opensIn: number, itemIds: string[], buyers?: number][] = [
  ['before', '直前販売', 3, ['advance-standing']],
  ['open', 'ホームページ先行', -4, ['advance-seats', 'advance-through', 'advance-points'], 5],
  ['after', '早割先行', -20, ['advance-standing'], 1],
  ['sold-out', '記念席 先行', -4, ['advance-gone'], 3],
  ['empty', '追加席 先行', 5, []],
]

const wishLists = [
  [unitId('advance-seats', 1), unitId('advance-seats', 2), 'advance-standing'],
  ['advance-standing'],
  ['advance-through', unitId('advance-seats', 2)],
]

function seedApplicants(store: Store, sale: Sale) {
  return people.map((userId, index) => {
    const choices = at(wishLists, index)
    const counts = choices.map((_, wish) => ((index + wish) % 2) + 1)
    return store.insert('PreSaleLotteryApplicant', {
      id: `${sale.id}-${userId}`,
      preSaleId: sale.id,
      userId,
      status: index % 11 === 7 ? '60_canceled' : '30_waiting_lottery',
      winChoiceNumber: null,
      paymentMethod: index % 2 ? 'konbini' : 'credit_card',
      choices,
      purchaseCountChoices: counts,
      choiceItemDetails: readChoices(sale, choices, counts, store),
      appliedAt: (sale.lottery?.applicationStartedAt ?? 0) + (people.length - index) * 4_937_000,
      isPaymentError: false,
      cartTransactionOrder: null,
    })
  })
}

function backdate(
  order: Row<'PreSaleLotteryApplicant'>['cartTransactionOrder'],
  time: number | null | undefined,
  store: Store,
) {
  const itemOrders = order?.itemOrderIds?.map((id) => store.get('ItemOrder', id)) ?? []
  for (const record of [order, order?.pendingPurchaseItem, ...itemOrders]) if (record) record.createdAt = time
}

function seedLotteries(store: Store) {
  const model = store.get('PreSale', `${key}-event-3-sale-1`)!
  for (const [name, title, closesIn, resultNoticeStatus] of lotteries) {
    const sale = store.insert('PreSale', {
      ...model,
      id: `console-lottery-${name}`,
      title,
      startedAt: inDays(-15),
      itemIds: ['advance-seats', 'advance-standing', 'advance-through'],
      lottery: { ...model.lottery, ...closing(closesIn), resultNoticeStatus },
    })
    if (name === 'before') continue
    const applications = seedApplicants(store, sale)
    if (resultNoticeStatus === 'none') continue
    sale.winners = [2, 1, 1].map((wish, index) => ({ userId: people[index]!, wish }))
    if (resultNoticeStatus !== 'done') continue
    // The first pays by card, the second gets a voucher, and the card of the third fails.
    Object.assign(applications[3]!, { status: '50_invalid', winChoiceNumber: 1 })
    Object.assign(applications[5]!, { status: '10_win', winChoiceNumber: 2 })
    drawLottery({ preSaleId: sale.id, winners: sale.winners }, store)
    for (const { cartTransactionOrder } of applications)
      backdate(cartTransactionOrder, sale.lottery?.resultNoticedAt, store)
  }
}

function seedFirstCome(store: Store) {
  const model = store.get('PreSale', `${key}-event-1-sale-2`)!
  for (const [name, title, opensIn, itemIds, buyers = 0] of firstCome) {
    const preSaleId = `console-sale-${name}`
    store.insert('PreSale', {
      ...model,
      id: preSaleId,
      title,
      itemIds,
      isPublished: itemIds.length > 0,
      startedAt: inDays(-21),
      firstComeFirstServed: {
        ...model.firstComeFirstServed,
        purchasableStartedAt: inDays(opensIn),
        purchasableEndedAt: inDays(Math.min(opensIn + 10, 8)),
      },
    })
    for (const [index, id] of people.slice(10, 10 + buyers).entries()) {
      const item = store.get('Item', at(itemIds, index % 2))!
      const lines = [{ item, skuId: item.skuSettings?.units?.[0]?.id ?? undefined, count: 1 }]
      const isKonbini = index === 3
      const order = placeOrder(lines, undefined, isKonbini, { store, viewer: { id } } as Context)
      backdate(Object.assign(order, { preSaleId }), inDays(opensIn + 2) + index * hour, store)
    }
  }
}

/** The demo artist's pre-sales of both kinds, at each stage. */
export function seedConsolePreSales(store: Store) {
  for (const [id, fields] of Object.entries(tickets)) {
    const item = store.insert('Item', {
      ...structuredClone(store.get('Item', `${key}-collection-1-item-${id === 'advance-through' ? 15 : 7}`)!),
      id,
      publishedAt: inDays(-300),
      collectionId: null,
      issuedNumber: 300,
      purchasedNumber: 0,
      usedNumber: 0,
      purchaseLimitByUser: null,
      purchaseLimitPerOrder: null,
      resaleEnabled: false,
      skuSettings: null,
      requiredPrepaidPoint: fields.price,
      ...fields,
    })
    item.metadata!.ticket!.resalePeriod = null
  }
  seedPeople(store)
  seedLotteries(store)
  seedFirstCome(store)
}
