import { demoUids } from '../../accounts.ts'
import { postThumbnail } from '../pictures/drawPicture.ts'
import type { Store } from '../store.ts'
import { artistSeeds, fanIds } from './artists.ts'
import { artistPath, at, day, hour, image, inDays, range } from './make.ts'

const postTexts = [
  '今日もありがとう!新しいカードの準備をしています。金曜の夜を楽しみにしていてね🌙',
  'レコーディングの合間に一枚。窓の外がとてもきれいでした。\nhttps://example.com/studio-diary',
  '次のイベントのグッズが届きました。タグの色、迷いに迷ってこの色にしました。',
  'メンバーシップのみなさんだけに、制作中のラフを少しだけ公開します。感想をコメントで教えてください!',
  '質問コーナーをはじめます。気になることを返信で送ってね。答えはライブ配信で!',
  'おはようございます。今日は早起きして海まで散歩しました。みんなもいい一日を。',
  'ガチャの新しい景品、もう見てくれましたか?スーパーレアは自分でもほれぼれする出来です✨',
  'リハーサル終了!足がぷるぷるですが、すごくいい感じに仕上がっています。',
]

const comments = [
  'すてきな作品をありがとうございます!',
  'この色づかい、本当に好きです。',
  '次のイベントも絶対に行きます!',
  '毎日の楽しみになっています。',
  'コレクションがそろいました🎉 うれしい!',
  'はじめてコメントします。ずっと応援しています。',
  'どなたか交換してくださる方いませんか?',
  '通勤中に聴いています。元気が出ます。',
]

const threads = [
  ['はじめましての自己紹介スレッド', 'request'],
  ['交換したいカードを書こう', 'trade_call'],
  ['夏のライブの感想', 'event'],
  ['よくある質問まとめ', 'faq'],
  ['次のグッズのリクエスト', 'request'],
  ['イベント会場で会いましょう', 'event'],
  ['お気に入りの一枚を教えて', 'request'],
] as const

const formText =
  'アンコールで聴きたい曲を募集しています。下のボタンから投票してね!\n' +
  '<form action="https://example.com/vote" method="post"><input type="hidden" name="poll" value="encore">' +
  '<button type="submit">投票する</button></form>'

/** The plans of an artist's members-only posts, in turn; without one, any member may read. */
const postPlans = ['standard', 'premium', null, 'standard']

/** The fan has yet to read the last three comments of this thread. */
const unreadThreadId = 'hinata-thread-1'
const muchAnsweredId = 'hinata-thread-3-comment-2'

export const readMark = (threadId: string, userId: string, lastReadAt: number | null) => ({
  id: `${threadId}-${userId}`,
  parentId: threadId,
  unreadType: 'artist_thread' as const,
  unreadMentionCount: 0,
  totalUnreadMentionCount: 0,
  lastReadAt,
})

/** The newest first: `timeOf` says when each was written, and `firstText` which text the newest has. */
export function addComments(
  store: Store,
  targetId: string,
  count: number,
  artistId: string,
  { firstText = 0, timeOf = (index: number) => inDays(-index / 4) - hour } = {},
) {
  for (const index of range(count)) {
    const id = `${targetId}-comment-${index + 1}`
    const replies = id === muchAnsweredId ? 112 : index === 1 ? 12 : index % 5 === 0 ? 2 : 0
    const comment = store.insert('Comment', {
      id,
      targetId,
      content: at(comments, firstText + index),
      commenterId: index % 9 === 4 ? artistId : at(fanIds, targetId === unreadThreadId ? index + 1 : index),
      createdAt: timeOf(index),
      likeCount: (index * 7) % 23,
      parentCommentId: null,
      resource: null,
      resources:
        index % 8 === 3 ? [image({ scene: 'garden', format: 'photo', key: `${targetId}-${index}` })] : [],
      tip: null,
    })
    for (const order of range(replies)) {
      store.insert('Comment', {
        id: `${comment.id}-reply-${order + 1}`,
        targetId,
        content: at(comments, index + order + 3),
        commenterId: at(fanIds, index + order + 5),
        createdAt: comment.createdAt! + (order + 1) * 60_000,
        likeCount: order,
        parentCommentId: comment.id,
        resource: null,
        resources: [],
        tip: null,
      })
    }
  }
}

const deadSoundPostId = `${artistSeeds[0]!.key}-post-12`

export function seedCommunity(store: Store) {
  artistSeeds.forEach((artist, artistIndex) => {
    for (const index of range(24)) {
      const kind = at(['image', 'text', 'image', 'video', 'text', 'sound'] as const, index + artistIndex)
      const isPremium = index % 6 === 3
      const id = `${artist.key}-post-${index + 1}`
      const picture = (key: string | number) =>
        image({ scene: artist.scene, format: 'photo', key: `${id}-${key}` }).uri
      const plan = isPremium && at(postPlans, Math.floor(index / 6))
      const isScheduled = index === 23
      const writtenAt = inDays(-index * 1.3) - (artistIndex + 1) * hour
      const replyCount = index === 0 ? 14 : isScheduled ? 0 : index % 4
      store.insert('Post', {
        id,
        artistId: artist.id,
        content: id === 'hinata-post-8' ? formText : at(postTexts, index + artistIndex * 3),
        resourceType: kind,
        isPremium,
        planId: plan ? `${artist.key}-${plan}-month` : null,
        status: isScheduled ? 'scheduled' : 'published',
        publishedAt: isScheduled ? inDays(3) : writtenAt,
        createdAt: writtenAt,
        likeCount: isScheduled ? 0 : 40 + ((index * 37 + artistIndex * 11) % 400),
        categoryId: `${artist.key}-category-${index % 3}`,
        resources:
          kind === 'image'
            ? range((index % 3) + 1).map((order) => ({ uri: picture(order), videoId: null }))
            : [],
        resource:
          kind === 'video'
            ? { uri: '/local/media/film.webm', videoId: null }
            : kind === 'sound'
              ? { uri: `/local/media/${id === deadSoundPostId ? 'deleted' : 'melody'}.wav`, videoId: null }
              : null,
        videoThumbnail: kind === 'video' ? postThumbnail(picture('video')) : null,
        imageThumbnail: kind === 'image' ? postThumbnail(picture(0)) : null,
      })
      // The newest first, all since the post was written.
      const answeredWithin = Math.min(Date.now() - writtenAt, day)
      for (const order of range(replyCount)) {
        store.insert('PostReply', {
          id: `${id}-reply-${order + 1}`,
          replyToId: id,
          content: at(comments, index + order),
          createdAt: writtenAt + answeredWithin * (1 - (order + 1) / (replyCount + 1)),
          likeCount: order % 5,
          responderId: at(fanIds, order + index),
        })
      }
    }

    for (const index of range(14)) {
      const [name, category] = at(threads, index)
      const id = `${artist.key}-thread-${index + 1}`
      const commentCount = index === 0 ? 26 : 2 + (index % 5)
      store.insert('ArtistThreadChannel', {
        id,
        name: index < threads.length ? name : `${name} その2`,
        description: `${artist.name}のファンならだれでも参加できます。楽しくお話ししましょう。`,
        artistId: artist.id,
        category,
        status: 'published',
        isAllowNotification: true,
        isPremium: index % 6 === 4,
        isOfficial: index === 3,
        likeCount: 12 + index * 3,
        commentCount,
        createdAt: inDays(-index * 3 - 8),
        thumbnail: index % 2 ? null : image({ scene: artist.scene, format: 'wide', key: id }),
        createdByUserId: index === 3 ? null : at(fanIds, index),
      })
      addComments(store, id, commentCount, artist.id, {
        firstText: index,
        timeOf: (order) => inDays(-order / 4 - index / 8) - hour,
      })
    }
    for (const index of range(3))
      addComments(store, `${artist.key}-collection-1-item-${index + 1}`, index ? 4 : 24, artist.id, {
        timeOf: (order) => inDays(0) - (order + 1) * hour,
      })

    // The newest notices of one artist are withdrawn, so that the first page of the list is empty.
    const isWithdrawn = artistIndex === 4
    for (const index of range(isWithdrawn ? 16 : artistIndex === 0 ? 25 : 13)) {
      store.insert('OrganizationNotification', {
        id: `${artist.key}-notice-${index + 1}`,
        artistId: artist.id,
        title: at(
          ['メンバーシップのお知らせ', '新しいコレクションを公開しました', 'ライブ配信の日程が決まりました'],
          index,
        ),
        body: `いつも${artist.name}を応援いただきありがとうございます。\n詳しくはアーティストページをご覧ください。`,
        link: index % 3 ? null : artistPath(artist.id, 'home'),
        status: isWithdrawn && index < 10 ? 'archived' : 'published',
        createdAt: inDays(-index * 4),
        publishedAt: inDays(-index * 4),
      })
    }
  })

  const lastRead = store.get('Comment', `${unreadThreadId}-comment-4`)!
  store.insert('UserUnread', readMark(unreadThreadId, demoUids.fan, lastRead.createdAt! + 1))

  // One artist is on air, another has been.
  for (const [artist, status] of [
    [artistSeeds[2]!, 'live'],
    [artistSeeds[0]!, 'ended'],
  ] as const) {
    const id = `${artist.key}-live`
    store.insert('LiveStream', {
      id,
      artistId: artist.id,
      status,
      isPremium: false,
      likeCount: 1284,
      commentCount: 36,
      visitors: status === 'ended' ? fanIds : [],
      tipTotal: 4200,
      channelName: id,
      startedAt: Date.now() - hour,
      endedAt: status === 'ended' ? Date.now() - hour / 2 : null,
    })
    addComments(store, id, 36, artist.id, {
      timeOf: (index) => Date.now() - hour / 2 - (index + 12) * 30_000,
    })
  }
}
