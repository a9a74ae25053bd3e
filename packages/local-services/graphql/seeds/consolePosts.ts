import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { fanIds } from './artists.ts'
import { at, hour, inDays, range } from './make.ts'

const scheduled = (days: number) => ({ status: 'scheduled', publishedAt: inDays(days) }) as const

// Each copies one of the demo artist's posts, by its number.
const posts: [id: string, model: number, content: string, changes?: Partial<Row<'Post'>>][] = [
  ['post-scheduled-text', 2, '来週の配信は金曜日の21時からです。お楽しみに！', scheduled(5)],
  ['post-scheduled-image', 3, '新しいジャケット写真を公開します。', scheduled(8)],
  ['post-scheduled-video', 4, 'リハーサルの様子をメンバーだけにお届けします。', scheduled(12)],
  [
    'post-yearly',
    1,
    '年間プランのみなさんへ、感謝の一枚です。',
    { isPremium: true, planId: 'hinata-premium-year' },
  ],
  ['post-replies', 2, '次のライブで聴きたい曲を教えてください！'],
]

const wishes = [
  'デビュー曲が聴きたいです！',
  'バラードをお願いします。',
  '新曲を楽しみにしています！',
  'アンコールはあの曲で！',
]

export function seedConsolePosts(store: Store) {
  const createdAt = inDays(-40)
  for (const [id, model, content, changes] of posts)
    store.insert('Post', {
      ...store.get('Post', `hinata-post-${model}`),
      ...{ id, content, createdAt, publishedAt: createdAt, likeCount: changes?.status ? 0 : 86 },
      ...changes,
    })
  for (const index of range(45))
    store.insert('PostReply', {
      id: `post-replies-reply-${index + 1}`,
      replyToId: 'post-replies',
      content: at(wishes, index),
      createdAt: createdAt + (index + 1) * hour,
      likeCount: index % 3,
      responderId: at(fanIds, index),
    })
}
