import { demoUids } from '../../accounts.ts'
import type { Store } from '../store.ts'
import { type ArtistSeed, artistSeeds } from './artists.ts'
import { artistPath, at, inDays, range } from './make.ts'

const thanks = 'いつもご利用いただきありがとうございます。'

const notices = [
  {
    title: 'システムメンテナンスのお知らせ',
    body: `${thanks}\n下記の日時にメンテナンスを行います。ご不便をおかけしますが、よろしくお願いいたします。\n\n最新の状況は https://example.com/status をご覧ください。`,
    link: null,
  },
  {
    title: '年末年始のサポート窓口について',
    body: `${thanks}\n窓口の営業日をご案内します。`,
    link: 'https://example.com/support',
  },
  {
    title: '新しいアーティストが参加しました',
    body: 'お気に入りのアーティストを見つけましょう。',
    link: '/artist',
  },
  { title: 'アプリを更新しました', body: `${thanks}\nカードの表示が速くなりました。`, link: null },
]

const notifications = ({ id, key, name }: ArtistSeed) => [
  { title: '新しい投稿があります', body: `${name}が投稿しました。`, link: artistPath(id, 'posts') },
  {
    title: 'コメントに返信がありました',
    body: `${name}のコミュニティで返信がありました。`,
    link: `/threads/${key}-thread-1`,
  },
  {
    title: '商品を発送しました',
    body: `${name}のストアでご注文の商品を発送しました。\n配送状況は https://example.com/tracking でご確認いただけます。`,
    link: null,
  },
  {
    title: 'アンケートへのご協力のお願い',
    body: `${name}のライブの感想をお聞かせください。`,
    link: 'https://example.com/survey',
  },
]

// An application for one artist tells of no other.
const ownArtist = artistSeeds.filter(({ id }) => id === process.env.QUOREL_ARTIST_ID)
const senders = ownArtist.length ? ownArtist : artistSeeds

/** The organisation's notices and the fan's notifications: with a path, with a web address, and without a link. */
export function seedNotices(store: Store) {
  for (const index of range(22)) {
    const publishedAt = inDays(-index * 5 - 1)
    store.insert('OrganizationNotification', {
      ...at(notices, index),
      id: `notice-${index + 1}`,
      artistId: null,
      status: 'published',
      createdAt: publishedAt,
      publishedAt,
    })
    store.insert('Notification', {
      ...at(notifications(at(senders, index)), index),
      id: `notification-${index + 1}`,
      userId: demoUids.fan,
      date: inDays(-index * 0.8),
    })
  }
}
