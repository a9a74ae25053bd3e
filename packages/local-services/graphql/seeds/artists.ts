import { demoUids, otherArtistUids } from '../../accounts.ts'
import type { Scene } from '../pictures/scenes.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistPath, at, image, inDays, range } from './make.ts'

export type ArtistSeed = {
  id: string
  key: string
  scene: Scene
  name: string
  introduction: string
  /** What the artist's works are about. */
  motifs: string[]
  followers: number
}

const uid = (name: string) => name.padEnd(28, '0')

export const artistSeeds: ArtistSeed[] = [
  {
    id: demoUids.artist,
    key: 'hinata',
    scene: 'night',
    name: '星野ひなた',
    introduction: '夜空と海がすきなシンガーソングライター。毎週金曜の夜に新しい曲を届けます。',
    motifs: [
      '星降る夜のアンサンブル',
      '月の灯台',
      '夜明けのラフスケッチ',
      '流星を待つ丘',
      '銀河の手紙',
      '深夜0時の観覧車',
      '海辺のノクターン',
      '眠らない街の歌',
    ],
    followers: 18_420,
  },
  {
    id: otherArtistUids.mizuki,
    key: 'mizuki',
    scene: 'garden',
    name: 'アトリエみずき',
    introduction: '花と暮らしを描くイラストレーター。季節の花のカードを毎月お届けしています。',
    motifs: [
      '六月の温室',
      'ひなげしの約束',
      '花束のつくりかた',
      '木もれ日の午後',
      'ダリアの肖像',
      '春を待つ庭',
      '水やりの時間',
      '小さな標本箱',
    ],
    followers: 9_310,
  },
  {
    id: otherArtistUids.neon_parade,
    key: 'neon_parade',
    scene: 'neon',
    name: 'NEON PARADE',
    introduction: '4人組ダンス&ボーカルユニット。真夜中のシティポップで世界を踊らせる。',
    motifs: [
      'MIDNIGHT DRIVE',
      'サンセット・グリッド',
      'ELECTRIC HEART',
      '東京ホログラム',
      'AFTER GLOW',
      'ラストダンスは午前2時',
      'SYNTH CITY',
      '夏のネオンライト',
    ],
    followers: 32_780,
  },
  {
    id: otherArtistUids.kuma_bakery,
    key: 'kuma_bakery',
    scene: 'friends',
    name: 'こぐまベーカリー',
    introduction: '森のちいさなパン屋さん。こぐまと仲間たちのゆるい毎日をおすそわけ。',
    motifs: [
      '焼きたての朝',
      'はちみつトースト',
      'おやつの時間',
      'うさぎの配達員',
      '雨の日のおるすばん',
      '森のピクニック',
      'おやすみこぐま',
      'ねこ店長の休日',
    ],
    followers: 21_050,
  },
  {
    id: otherArtistUids.ryo_kanzaki,
    key: 'ryo_kanzaki',
    scene: 'blocks',
    name: '神崎リョウ',
    introduction: 'グラフィックデザイナー/アートディレクター。かたちと色だけで音楽を描く。',
    motifs: [
      'FORM 01',
      '赤い円の研究',
      '都市のリズム',
      'QUARTER',
      '静かな幾何学',
      'POSTER SERIES',
      '四角形の対話',
      'TILE & TONE',
    ],
    followers: 6_640,
  },
]

const fanNames = [
  'さくら',
  'りく',
  'みお',
  'ハル',
  'ゆい',
  'そうた',
  'あんず',
  'レン',
  'ことり',
  'なつき',
  'Emma',
  'ひろ',
  'つむぎ',
  'カイ',
  'まりん',
  'いちか',
  'Leo',
  'すず',
  'だいち',
  'のあ',
  'りん',
  'けんと',
  'ほのか',
  'ユウ',
  'めい',
  'Noah',
  'あおい',
  'しおん',
  'かえで',
  'とわ',
]

export const fanIds = [demoUids.fan, ...fanNames.map((_, index) => uid(`member${index + 1}x`))]

const channels = { email: true, push: true }
const off = { email: false, push: false }

const settings = () => ({
  notifications: {
    campaign: { startCampaign: { ...channels }, endCampaign: { ...off } },
    mission: { newMission: { ...channels }, replyCommentMission: { ...channels } },
    threadChannel: { commentThread: { ...channels }, replyCommentThread: { ...channels } },
    post: { newPost: { ...channels }, replyPost: { ...channels } },
    gacha: { upcomingExpiry: { ...channels } },
    trade: {
      requestTrade: { ...channels },
      commentTrade: { ...channels },
      agreedTrade: { ...channels },
      declinedTrade: { ...channels },
    },
    liveStream: { startLiveStream: { ...channels } },
    announcement: { official: { ...channels } },
  },
  follow: { autoFollow: true },
  privacy: { item: false },
})

const artistSettings = () => ({
  notifications: {
    post: { replyPost: { ...channels } },
    artistThreadChannel: { newThread: { ...channels } },
    membership: { subscribe: { ...channels } },
  },
})

/** A user as the service makes one at sign-up: nothing is known yet but the name. */
export const newUser = (id: string, displayName: string, email: string | null) => ({
  id,
  displayName,
  email,
  accountId: `user_${id.slice(0, 8).toLowerCase()}`,
  introduction: '',
  avatar: image({ scene: 'friends', key: id }),
  gender: null,
  birthday: null,
  fullName: null,
  phoneNumber: null,
  isPhoneNumberVerified: false,
  blockedUsers: [],
  unreadNotificationCount: 0,
  address: null,
  credit: null,
  // Not null: an empty record is no account either.
  bank: {},
  cryptoWallet: null,
  customProfile: { avatarItem: null, wallpaperItem: null },
  settings: settings(),
})

/** The artist of a user who has just signed up as one. */
export const newArtist = ({ id, displayName, accountId, avatar }: Row<'User'>) => ({
  id,
  displayName,
  accountId,
  avatar,
  introduction: '',
  profileText: '',
  status: 'active' as const,
  paymentType: 'connect' as const,
  createdAt: Date.now(),
  followerCount: 0,
  patronCount: 0,
  totalUnreadMentionCount: 0,
  banners: [],
  textLink: [],
  sns: {},
  appLinks: [],
  postCategory: null,
  subscription: null,
  bank: null,
  business: null,
  settings: artistSettings(),
})

export function seedPeople(store: Store) {
  artistSeeds.forEach(({ id, key, scene, name, introduction, motifs, followers }, index) => {
    // The artists' own form writes one text into both.
    const profile = `${introduction}\n\n「${motifs[0]}」「${motifs[1]}」が大好評。メンバーシップでは制作の裏側も公開しています。`
    store.insert('Artist', {
      id,
      displayName: name,
      accountId: key,
      introduction: profile,
      profileText: profile,
      avatar: image({ scene, key: `${key}-face` }),
      paymentType: index === 4 ? 'billing' : 'connect',
      status: 'active',
      createdAt: inDays(-700 + index * 90),
      followerCount: followers,
      totalUnreadMentionCount: 0,

      sns: {
        twitter: `https://x.example.com/${key}`,
        instagram: `https://instagram.example.com/${key}`,
        youtube: `https://youtube.example.com/@${key}`,
        tiktok: index % 2 ? `https://tiktok.example.com/@${key}` : null,
        facebook: null,
      },
      textLink: [
        { content: '公式サイト', uri: `https://${key.replace('_', '-')}.example.com` },
        { content: 'オンラインショップのご案内', uri: `https://shop.example.com/${key}` },
      ],
      appLinks: [],
      standalone: null,
      banners: range(3).map((banner) => ({
        thumbnail: image({ scene, format: 'wide', key: `${key}-banner-${banner}` }),
        link: {
          innerPath: artistPath(id, at(['gachas', 'collections', 'store'], banner)),
          externalUrl: null,
        },
      })),
      settings: artistSettings(),
      postCategory: {
        id,
        categories: ['日常', '制作の裏側', 'ライブ'].map((category, order) => ({
          id: `${key}-category-${order}`,
          name: category,
          description: `${category}の投稿`,
          createdAt: inDays(-300),
          updatedAt: inDays(-30),
        })),
      },
      subscription: {
        productId: `${key}-member`,
        requirePersonalInformation: index === 0,
        status: 'active',
        plans: [],
        products: [
          ['standard', 'スタンダード', 500, '限定投稿と限定スレッドが楽しめます。'],
          [
            'premium',
            'プレミアム',
            1200,
            '限定投稿に加えて、毎月の描き下ろしカードとライブ配信のアーカイブが届きます。',
          ],
        ].map(([level, title, amount, content]) => ({
          productId: `${key}-${level}`,
          title: String(title),
          content: String(content),
          annualContent: `${content}年払いなら2か月分お得です。`,
          annualDiscountText: '2か月分お得',
          plans: (['month', 'year'] as const).map((interval) => ({
            planId: `${key}-${level}-${interval}`,
            amount: Number(amount) * (interval === 'year' ? 10 : 1),
            title: String(title),
            content: String(content),
            status: 'active' as const,
            interval,
            appstore: { productId: `${key}.${level}.${interval}` },
            playstore: { productId: `${key}_${level}_${interval}` },
          })),
        })),
      },
      business: {
        firstNameKanji: 'ひなた',
        lastNameKanji: '星野',
        firstNameKana: 'ヒナタ',
        lastNameKana: 'ホシノ',
        gender: 'female',
        birthday: '1996-07-07',
        phone: '+819012345678',
        addressKanji: {
          postalCode: '1500001',
          state: '東京都',
          city: '渋谷区',
          town: '神宮前',
          line1: '1-2-3',
          line2: '',
        },
      },
      bank: {
        id: `${key}-bank`,
        bankName: 'みどり銀行',
        accountHolderName: 'ホシノ ヒナタ',
        accountHolderType: 'individual',
        last4: '4567',
        routingNumber: '0001001',
      },
      cryptoWallet: null,
    })
  })

  fanNames.forEach((name, index) => {
    const id = fanIds[index + 1]!
    store.insert('User', {
      ...newUser(id, name, `member${index + 1}@example.com`),
      accountId: `member_${index + 1}`,
      introduction: `${at(artistSeeds, index).name}を応援しています。`,
    })
  })
  store.insert('User', {
    ...newUser(demoUids.fan, 'あかり', 'fan@example.com'),
    accountId: 'akari',
    introduction: '星とパンと音楽がすき。カードは全部集めたい派です。',
    avatar: image({ scene: 'friends', key: 'akari' }),
    gender: 'female',
    birthday: Date.parse('1998-04-12T00:00+09:00'),
    fullName: '山田 あかり',
    phoneNumber: '09012345678',
    isPhoneNumberVerified: true,
    unreadNotificationCount: 3,
    gachaTickets: 24,
    address: {
      postalCode: '1500001',
      prefecture: '東京都',
      city: '渋谷区',
      line1: '神宮前1-2-3',
      line2: 'みどりビル201',
    },
    credit: {
      id: 'card-akari',
      name: 'AKARI YAMADA',
      last4: '4242',
      expMonth: 8,
      expYear: 2031,
      brand: 'Visa',
    },
  })
  store.insert('User', newUser(demoUids.newFan, 'はじめてのファン', 'new@example.com'))
  for (const { id, key, name, scene } of artistSeeds)
    store.insert('User', {
      ...newUser(id, name, `${id === demoUids.artist ? 'artist' : key}@example.com`),
      accountId: key,
      avatar: image({ scene, key: `${key}-face` }),
    })

  for (const [index, artist] of artistSeeds.entries()) {
    for (const [order, userId] of fanIds.entries()) {
      if (order > 0 && (order + index) % 3 === 0) continue
      if (order === 0 && index === 4) continue
      store.insert('Follower', { id: `${artist.id}-${userId}`, artistId: artist.id, userId })
    }
    for (const [order, userId] of fanIds.entries()) {
      const isMember = order === 0 ? index < 2 : (order + index) % 4 === 0
      if (!isMember) continue
      const product = artist.key + (order % 2 ? '-standard' : '-premium')
      const amount = order % 2 ? 500 : 1200
      store.insert('Patron', {
        id: `patron-${artist.key}-${userId}`,
        artistId: artist.id,
        userId,
        amount,
        type: 'stripe',
        paymentMethod: 'credit_card',
        createdAt: inDays(-200 + order * 5),
        updatedAt: inDays(-12),
        expiredAt: inDays(18),
        cancelAtPeriodEnd: false,
        downgradeAtNextPeriod: false,
        isPersonalInformationRequired: false,
        iapSubscription: null,
        subscription: {
          subscriptionId: `subscription-${artist.key}-${order}`,
          planId: `${product}-month`,
          amount,
          title: order % 2 ? 'スタンダード' : 'プレミアム',
          content: '限定投稿と限定スレッドが楽しめます。',
          status: 'active',
          downgradePlanId: null,
        },
      })
    }
  }
}
