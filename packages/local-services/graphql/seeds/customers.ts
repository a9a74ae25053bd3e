import { demoUids } from '../../accounts.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { fanIds } from './artists.ts'
import { issueSerial } from './items.ts'
import { at, inDays, range, unitId } from './make.ts'

const familyNames = [
  'アオキ',
  'フジタ',
  'オカダ',
  'ゴトウ',
  'ハセガワ',
  'ムラカミ',
  'コンドウ',
  'イシイ',
  'エンドウ',
]
const givenNames = [
  'サクラ',
  'リク',
  'ミオ',
  'ハル',
  'ユイ',
  'ソウタ',
  'アンズ',
  'レン',
  'コトリ',
  'ナツキ',
  'エマ',
]

/** Every sixth fan has told nothing, every fourth no address. */
function introduceFans(store: Store) {
  fanIds.slice(1).forEach((id, index) => {
    if (index % 6 === 5) return
    const address = { postalCode: '1540024', prefecture: '東京都', city: '世田谷区', line2: null }
    Object.assign(store.get('User', id)!, {
      fullName: `${at(familyNames, index)} ${at(givenNames, index)}`,
      phoneNumber: `070555502${String(index + 1).padStart(2, '0')}`,
      isPhoneNumberVerified: true,
      gender: at(['female', 'male', 'female', 'none'], index),
      birthday: Date.UTC(1985 + (index % 18), index % 12, 1 + (index % 28), -9),
      address: index % 4 === 3 ? null : { ...address, line1: `三軒茶屋1-${index + 1}-8` },
    })
  })
}

const obtainedAt = inDays(-170)

function addTicket(store: Store, place: number, fields: (model: Row<'Item'>) => Partial<Row<'Item'>>) {
  const model = structuredClone(store.get('Item', `hinata-collection-1-item-${place}`)!)
  const dates = { createdAt: inDays(-400), publishedAt: inDays(-400) }
  const sale = { collectionId: null, salesStatus: 'stopped', usedNumber: 0 } as const
  return store.insert('Item', { ...model, ...dates, ...sale, ...fields(model) })
}

/** The fan and a second customer hold the same tickets, each with serials of their own. */
function seedHeldTickets(store: Store) {
  const throughTicket = ['1日目', '2日目', '3日目'].map((name) => ({ name }))
  const pass = addTicket(store, 15, ({ metadata }) => ({
    id: 'customer-pass',
    title: '星まつり 3DAYS パス',
    skuSettings: null,
    purchasedNumber: 3,
    preSaleId: 'hinata-event-1-sale-1',
    metadata: { ...metadata, ticket: { ...metadata?.ticket, assignedNumberType: 'seat', throughTicket } },
  }))
  const seats = addTicket(store, 7, ({ skuSettings }) => ({
    id: 'customer-seats',
    title: 'プラネタリウム朗読会',
    issuedNumber: 120,
    purchasedNumber: 5,
    skuSettings: {
      keyName: '席種',
      units: ['前方席', '後方席'].map((unitName, index) => ({
        ...skuSettings!.units![index]!,
        id: unitId('customer-seats', index + 1),
        unitName,
        purchasedNumber: 3 - index,
      })),
    },
  }))

  const [fan, second] = [demoUids.fan, fanIds[1]!]
  for (const [index, userId] of [fan, fan, second].entries()) {
    const days = issueSerial(store, pass, userId, index + 1, undefined, obtainedAt).ticketStatus!
      .throughTicket!
    // The last day's seats aren't given out yet.
    for (const day of range(2)) days[day]!.seat = `${at(['B', 'F'], day)}列 ${index + 11}番`
  }
  const held = [
    [fan, 1],
    [fan, 1],
    [fan, 2],
    [second, 1],
    [second, 2],
  ] as const
  for (const [index, [userId, variant]] of held.entries())
    issueSerial(store, seats, userId, index + 1, unitId(seats.id, variant), obtainedAt)
}

export function seedCustomers(store: Store) {
  introduceFans(store)
  seedHeldTickets(store)
}
