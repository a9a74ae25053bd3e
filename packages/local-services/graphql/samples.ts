import {
  type GraphQLObjectType,
  type GraphQLOutputType,
  type GraphQLResolveInfo,
  getNamedType,
  isEnumType,
  isInterfaceType,
  isListType,
  isNonNullType,
  isObjectType,
  isUnionType,
  type SelectionSetNode,
} from 'graphql'
import { hash } from './hash.ts'
import { page } from './pages.ts'
import { pictureOf } from './pictures/pictureOf.ts'
import type { Store } from './store.ts'
import type { TypeName } from './types.ts'

const day = 86_400_000

const pick = <T>(list: readonly T[], seed: number) => list[seed % list.length] as T

// What is absent in ordinary life.
const absent = new Set([
  'Artist.currentLive',
  'Artist.follower',
  'Artist.patron',
  'Artist.pendingPurchasePatron',
  'Comment.parentComment',
  'Comment.resource',
  'Comment.resources',
  'Comment.tip',
  'Image.path',
  'Item.preSale',
  'Item.purchasableUsers',
  'Item.skuSettings',
  'PatronSubsription.downgradePlanId',
  'Patron.iapSubscription',
  'Resource.dashUri',
  'Resource.drm',
  'Resource.hlsUri',
  'TicketStatus.throughTicket',
  'TicketStatus.usedAt',
  'UserCartTransactionOrder.cancels',
  'UserCartTransactionOrder.pendingPurchaseItem',
])

const trueFields =
  /^(isPublished|isAccessible|open|verified|canBeObtain|isAllowNotification|correct|success|push|email|isPhoneNumberVerified|isPublishOnStore)$/

const texts: Record<string, readonly string[]> = {
  displayName: ['ひなた', 'Sora', 'みお', 'Ren', 'あかり', 'ゆうと'],
  accountId: ['hinata_0412', 'sora_sky', 'mio_mio', 'ren_days', 'akari_note'],
  title: ['星降る夜のアンサンブル', '夏の終わりのラフスケッチ', '海辺のポートレート', 'はじまりの歌'],
  name: ['はじめまして', 'ライブの感想', '次の新作について', 'コレクション自慢'],
  description: ['いつも応援ありがとうございます。今回のために描き下ろした特別な一枚です。'],
  introduction: ['音楽とイラストで毎日を少しだけ明るくします。'],
  content: [
    '今日もありがとう。次のライブでお会いしましょう！',
    '新しい曲ができました。',
    '写真を撮りました。',
  ],
  body: ['いつもご利用いただきありがとうございます。詳しくはこちらをご確認ください。'],
  note: ['当日は身分証をお持ちください。'],
  text: ['新しいコレクションを公開しました'],
  'PreSaleLotteryApplicant.status': ['30_waiting_lottery'],
  'UserItem.type': ['image'],
  'PrepaidPointTransaction.type': ['get:charge', 'consume:purchase', 'get:login'],
  'GachaTicketOrder.orderType': ['purchase'],
  'CreditCard.brand': ['Visa'],
  'CreditCard.name': ['TARO YAMADA'],
  'Fee.per': ['order'],
  'Serial.serialNumber': ['0001'],
  status: ['active'],
  pointName: ['ポイント'],
  feeName: ['手数料'],
  keyName: ['サイズ'],
  unitName: ['S', 'M', 'L'],
  last4: ['4242'],
  email: ['someone@example.com'],
  fullName: ['山田 花子'],
  phoneNumber: ['09012345678'],
  phone: ['+819012345678'],
  postalCode: ['1500001'],
  prefecture: ['東京都'],
  state: ['東京都'],
  city: ['渋谷区'],
  town: ['神宮前'],
  line1: ['1-2-3'],
  line2: ['みどりビル 201'],
  bankName: ['みどり銀行'],
  branchName: ['本店'],
  approximateAddress: ['東京都渋谷区神宮前'],
  pickupLocation: ['会場1階 グッズカウンター'],
  formattedSerialNumber: ['#0001', '#0024', '#0108'],
  formattedAssignedNumber: ['A-12'],
  serialNumber: ['0001', '0024', '0108'],
  deliveryDateText: ['当選後すぐにお届けします'],
  birthday: ['1998-04-12'],
}

const numbers: [RegExp, (seed: number) => number][] = [
  [/latitude/, () => 35.6702],
  [/longitude/, () => 139.7027],
  [/radius/, () => 200],
  [/rate|weight/i, () => 0.1],
  [/royalty/i, () => 10],
  [/price|amount|sales|balance|profit|tipTotal/i, (seed) => (1 + (seed % 30)) * 100],
  [/fee/i, () => 200],
  [/points?$|exchange/i, (seed) => (1 + (seed % 20)) * 50],
  [/unread|pending|purchaseLimit|order$|index/i, () => 0],
  [/expMonth/, () => 8],
  [/expYear/, () => 2031],
  [/rank/i, (seed) => 1 + (seed % 50)],
  [/like|follower|subscriber/i, (seed) => seed % 400],
  [/./, (seed) => 1 + (seed % 9)],
]

const upcoming = /expired|ended|endAt|endDate|notice|shipped/i

function sampleText(typeName: string, field: string, seed: number) {
  if (/uri$|url$|^link$|^path$|voucher|^tokenURI$/i.test(field)) return pictureOf(typeName, seed % 997)
  const list = texts[`${typeName}.${field}`] ?? texts[field]
  return list ? pick(list, seed) : field
}

/** The concrete type that a selection asks for, which tells what an untyped list holds. */
function selectedType(info: GraphQLResolveInfo, selection: SelectionSetNode | undefined): string | undefined {
  for (const entry of selection?.selections ?? []) {
    if (entry.kind === 'Field') continue
    const target = entry.kind === 'FragmentSpread' ? info.fragments[entry.name.value] : entry
    const condition = target?.typeCondition?.name.value
    if (condition && isObjectType(info.schema.getType(condition))) return condition
    const inner = selectedType(info, target?.selectionSet)
    if (inner) return inner
  }
  return undefined
}

function selectionOf(info: GraphQLResolveInfo, selections: (SelectionSetNode | undefined)[], name: string) {
  const found: (SelectionSetNode | undefined)[] = []
  const visit = (selection: SelectionSetNode | undefined) => {
    for (const entry of selection?.selections ?? []) {
      if (entry.kind === 'Field') {
        if (entry.name.value === name) found.push(entry.selectionSet)
      } else {
        visit((entry.kind === 'FragmentSpread' ? info.fragments[entry.name.value] : entry)?.selectionSet)
      }
    }
  }
  selections.forEach(visit)
  return found
}

function nodeType(info: GraphQLResolveInfo) {
  const edges = selectionOf(
    info,
    info.fieldNodes.map(({ selectionSet }) => selectionSet),
    'edges',
  )
  for (const node of selectionOf(info, edges, 'node')) {
    const type = selectedType(info, node)
    if (type) return type
  }
  return undefined
}

function sampleObject(type: GraphQLObjectType, seed: number, store: Store) {
  const name = type.name as TypeName
  if (store.has(name)) return pick(store.all(name), seed)
  return { __typename: name, id: `${name}-${(seed % 10_000).toString(36)}` }
}

/** A steady value for a query's field that no record and no resolver answers. */
export function sample(
  source: { id?: string },
  info: GraphQLResolveInfo,
  args: Record<string, unknown>,
  store: Store,
) {
  const parent = info.parentType.name
  const field = info.fieldName
  if (absent.has(`${parent}.${field}`)) return null
  const seed = hash(`${source?.id ?? ''} ${parent}.${field}`)

  const value = (type: GraphQLOutputType, salt: number): unknown => {
    if (isNonNullType(type)) return value(type.ofType, salt)
    if (isListType(type)) return [value(type.ofType, salt), value(type.ofType, salt + 1)]
    const named = getNamedType(type)
    if (named.name === 'PageResult') {
      const listed = info.schema.getType(nodeType(info) ?? '')
      if (!isObjectType(listed)) return page([])
      const records = Array.from({ length: 23 }, (_, index) => ({
        ...sampleObject(listed, salt + index, store),
        id: `${listed.name}-${(salt % 10_000).toString(36)}-${index}`,
      }))
      const stored = store.has(listed.name as TypeName) ? store.all(listed.name as TypeName) : records
      return page(stored, args.pageInput as { limit?: number; cursor?: string })
    }
    if (isObjectType(named)) {
      const asked = parent === 'Query' && typeof args.id === 'string' ? args.id : undefined
      return asked
        ? (store.get(named.name as TypeName, asked) ?? { __typename: named.name, id: asked })
        : sampleObject(named, salt, store)
    }
    if (isUnionType(named) || isInterfaceType(named)) {
      return sampleObject(info.schema.getPossibleTypes(named)[0]!, salt, store)
    }
    if (isEnumType(named)) {
      const values = named.getValues().map((entry) => entry.value)
      return /status$/i.test(named.name) ? values[0] : pick(values, salt)
    }
    if (named.name === 'Boolean') return trueFields.test(field)
    if (named.name === 'Date') {
      const distance = (1 + (salt % 20)) * day
      return Math.floor(Date.now() / day) * day + (upcoming.test(field) ? distance : -distance)
    }
    if (named.name === 'Int' || named.name === 'Float') {
      return numbers.find(([pattern]) => pattern.test(field))![1](salt)
    }
    if (named.name === 'ID') return `${field}-${(salt % 10_000).toString(36)}`
    return sampleText(parent, field, salt)
  }
  return value(info.returnType, seed)
}
