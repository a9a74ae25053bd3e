import { demoUids } from '../../accounts.ts'
import type { Store } from '../store.ts'
import { artistSeeds, newUser } from './artists.ts'
import { issueSerial } from './items.ts'
import { at, hour, inDays, range } from './make.ts'
import { seedCopies } from './mediaItems.ts'

const artist = artistSeeds[4]!
const { trader, collector } = demoUids

const cards = [
  ['trade-circle', 1, '赤い円', trader, 1],
  ['trade-square', 9, '青い四角', trader, 3],
  ['trade-line', 10, '黒い線', collector, 1],
  ['trade-arch', 11, '黄色いアーチ', collector, 3],
] as const

const talk = ['はじめまして！交換をお願いできますか？', 'ありがとうございます。少し考えさせてください。']

const moreTalk = [
  'ずっと探していたカードなんです。',
  'こちらも気に入っていて、少し迷っています。',
  'ほかに気になるカードはありますか？',
  '次のガチャの結果を見てからでもいいですか？',
  'もちろんです。期限まではお待ちします。',
  'ありがとうございます。また連絡しますね。',
]

function seedTrader(store: Store, userId: string, name: string, accountId: string) {
  store.insert('User', { ...newUser(userId, name, `${accountId}@example.com`), accountId })
  store.insert('PrepaidPointTransaction', {
    userId,
    type: 'get:charge',
    prepaidPointId: 'point',
    transactionPrepaidPoint: 1000,
    prepaidPointBalanceBefore: 0,
    prepaidPointBalance: 1000,
    expiredPrepaidPoint: 0,
    createdAt: inDays(-20),
  })
}

/** The collector has asked the trader once for each way in which a trade ends. */
function seedHistory(store: Store) {
  const statuses = ['in_progress', 'agreed', 'broken_off', 'dropped', 'completed', 'error'] as const
  statuses.forEach((status, index) => {
    const id = `trade-${status}`
    const isSwapped = status === 'agreed' || status === 'completed'
    const side = (itemId: string, owner: string) => [
      { itemId, itemSerialId: issueSerial(store, store.get('Item', itemId)!, owner, index + 1).id },
    ]
    const createdAt = inDays(-3 - index * 2)
    store.insert('TradeNegotiation', {
      id,
      artistId: artist.id,
      status,
      createdAt,
      expiredAt: inDays(4 - index * 2),
      request: {
        id: `${id}-request`,
        requestedByUserId: collector,
        providableItems: side('trade-offered', isSwapped ? trader : collector),
      },
      candidates: [
        {
          id: `${id}-candidate`,
          userId: trader,
          candidateItems: side('trade-wanted', isSwapped ? collector : trader),
        },
      ],
    })
    for (const order of range(status === 'in_progress' ? 40 : 2))
      store.insert('Comment', {
        id: `${id}-message-${order + 1}`,
        targetId: id,
        commenterId: at([collector, trader], order),
        content: talk[order] ?? at(moreTalk, order - talk.length),
        createdAt: createdAt + order * hour,
        likeCount: 0,
        parentCommentId: null,
        resource: null,
        resources: [],
        tip: null,
      })
  })
}

/** Two fans with points, each with a card of one copy and a card of three. */
export function seedTraders(store: Store) {
  seedTrader(store, trader, 'たくみ', 'trader')
  seedTrader(store, collector, 'ちひろ', 'collector')
  seedCopies(store, { artist, id: 'trade-collection', title: 'かたちの交換会' }, [
    ...cards.map(([id, model, title]): [string, number, string] => [id, model, title]),
    ['trade-offered', 12, '緑の三角'],
    ['trade-wanted', 13, '白い扇'],
  ])
  for (const [id, , , owner, copies] of cards)
    for (const index of range(copies)) issueSerial(store, store.get('Item', id)!, owner, index + 1)
  seedHistory(store)
}
