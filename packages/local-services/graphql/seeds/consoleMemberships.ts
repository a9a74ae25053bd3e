import { otherArtistUids } from '../../accounts.ts'
import { emptySubscription } from '../resolvers/membershipEditing.ts'
import { admit, planOf } from '../resolvers/memberships.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { fanIds, newArtist, newUser } from './artists.ts'
import { at, inDays, range } from './make.ts'

const plan = (planId: string, amount: number, fields: object) => ({
  planId,
  amount,
  status: 'active' as const,
  appstore: null,
  playstore: null,
  ...fields,
})

const olderPlan = (planId: string, title: string, amount: number, content: string) =>
  plan(planId, amount, { title, content, interval: null })

function product(productId: string, title: string, content: string, fees: number[], status = 'active') {
  const plans = fees.map((amount, index) => {
    const interval = index ? 'year' : 'month'
    return plan(`${productId}-${interval}`, amount, { title, content, interval, status })
  })
  const annualContent = fees.length > 1 ? '・会員証の送付\n・千秋楽の優先予約' : null
  return { productId, title, content, annualContent, annualDiscountText: null, plans }
}

const artists = {
  yoru_radio: {
    name: 'よるのラジオ',
    plans: [
      olderPlan('yoru_radio-listener', 'リスナー', 300, '放送のあとのおまけトークが聴けます。'),
      olderPlan('yoru_radio-sponsor', 'スポンサー', 1000, '番組の最後にお名前を読み上げます。'),
    ],
    products: [],
  },
  kaze_theater: {
    name: '劇団かぜまち',
    plans: [olderPlan('kaze_theater-old', '旗揚げ後援会', 500, '旗揚げからの後援会です。')],
    products: [
      product(
        'kaze_theater-friends',
        '友の会',
        '稽古場の日誌と、\n公演の先行予約をお届けします。',
        [480, 5760],
      ),
      product('kaze_theater-backstage', '楽屋口クラブ', '次の公演から始まります。', [1200], 'inactive'),
    ],
  },
}

const monthsAsMember = [0, 1, 3, 14]
const payments: [interval: string, paymentMethod: Row<'Patron'>['paymentMethod']][] = [
  ['month', 'credit_card'],
  ['year', 'credit_card'],
  ['year', 'konbini'],
]

const personalData = [
  { fullName: '風間 千尋', gender: 'female', prefecture: '東京都', city: '世田谷区', postalCode: '1550031' },
  { fullName: '小野寺 湊', gender: 'male', prefecture: '大阪府', city: '大阪市北区', postalCode: '5300001' },
  { fullName: '白石 凪', gender: 'none', prefecture: '福岡県', city: '福岡市中央区', postalCode: '8100001' },
] as const

/** Members who have given all their personal information. */
const seedKnownMembers = (store: Store) =>
  personalData.map(({ fullName, gender, ...address }, index) =>
    store.insert('User', {
      ...newUser(
        `theatergoer${index}`.padEnd(28, 'x'),
        at(['ちひろ', 'ミナト', 'なぎ'], index),
        `theatergoer${index + 1}@example.com`,
      ),
      accountId: `theatergoer_${index + 1}`,
      fullName,
      gender,
      birthday: Date.UTC(1988 + index * 5, index * 4, 9, -9),
      phoneNumber: `0705555020${index}`,
      isPhoneNumberVerified: true,
      address: { ...address, line1: `本町${index + 1}-4-8`, line2: '' },
    }),
  )

/** An artist of the older model and one with both kinds, whose members fill several pages. */
export function seedConsoleMemberships(store: Store) {
  for (const [key, { name, ...offers }] of Object.entries(structuredClone(artists))) {
    const id = otherArtistUids[key as keyof typeof artists]
    const user = store.insert('User', { ...newUser(id, name, `${key}@example.com`), accountId: key })
    const subscription = { ...emptySubscription(), ...offers }
    store.insert('Artist', { ...newArtist(user), createdAt: inDays(-800), subscription })
  }

  function join(
    artistId: string,
    userId: string,
    planId: string,
    index: number,
    fields?: Partial<Row<'Patron'>>,
  ) {
    const createdAt = inDays(-at(monthsAsMember, index) * 31 - 1 - index / 4)
    admit({ artistId, userId, createdAt, ...fields }, planOf(artistId, planId, store), store)
  }

  const { yoru_radio: radio, kaze_theater: theater } = otherArtistUids
  const [founder, ...fans] = fanIds.slice(1)
  const friends = [...seedKnownMembers(store).map(({ id }) => id), ...fans]
  friends.forEach((userId, index) => {
    const [interval, paymentMethod] = at(payments, index)
    join(theater, userId, `kaze_theater-friends-${interval}`, index, { paymentMethod })
  })
  join(theater, founder!, 'kaze_theater-old', 3)
  for (const index of range(4)) join(radio, fans[index]!, 'yoru_radio-listener', index)
}
