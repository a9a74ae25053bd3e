import { accounts } from '../../accounts.ts'
import { failure } from '../failures.ts'
import { newUser } from '../seeds/artists.ts'
import type { Context, Row } from '../types.ts'

type Dated<Key extends string> = { [K in Key]?: number | null }

export const newest =
  <Key extends string>(key: Key) =>
  (left: Dated<Key>, right: Dated<Key>) =>
    (right[key] ?? 0) - (left[key] ?? 0)

/** The signed-in user's record, made when the account is seen for the first time. */
export function currentUser({ store, viewer }: Context): Row<'User'> | null {
  if (!viewer.id) return null
  const account = accounts.get(viewer.id)
  return (
    store.get('User', viewer.id) ??
    store.insert('User', newUser(viewer.id, account?.displayName ?? '', account?.email ?? null))
  )
}

export const signInFirst = () => failure('Sign in first.', { code: 'UNAUTHENTICATED' })

export function requireUser(context: Context) {
  const user = currentUser(context)
  if (!user) throw signInFirst()
  return user
}

export const missing = (what: string) => failure(`${what} not found.`, { code: 'NOT_FOUND' })

/** What isn't published exists for its artist alone. */
export const ifVisible = <T extends { artistId?: string | null }>(
  row: T | undefined,
  isPublished: (row: T) => unknown,
  { viewer }: Context,
) => (row && (isPublished(row) || row.artistId === viewer.id) ? row : null)

/** Whether the viewer has blocked a user or an artist. */
export const isBlocked = (id: string | null | undefined, { store, viewer }: Context) =>
  !!id && !!store.get('User', viewer.id)?.blockedUsers?.includes(id)

export const isLiked = (id: string, { store, viewer }: Context) => store.marks.has(`like ${viewer.id} ${id}`)

export function like<T extends { id: string; likeCount?: number | null }>(
  row: T | undefined,
  liked: boolean,
  context: Context,
) {
  const user = requireUser(context)
  if (!row) throw missing('Entry')
  const { marks } = context.store
  const mark = `like ${user.id} ${row.id}`
  if (marks.has(mark) !== liked) {
    if (liked) marks.add(mark)
    else marks.delete(mark)
    row.likeCount = Math.max(0, (row.likeCount ?? 0) + (liked ? 1 : -1))
  }
  return row
}

/** Takes over the fields that were sent; an absent one keeps its value. */
export function assignSent<T extends object>(row: T, sent: { [Key in keyof T]?: unknown }) {
  return Object.assign(
    row,
    Object.fromEntries(Object.entries(sent).filter(([, value]) => value !== undefined)),
  )
}

export const patronOf = (artistId: string | null | undefined, { store, viewer }: Context) =>
  viewer.id
    ? store.find('Patron', (patron) => patron.artistId === artistId && patron.userId === viewer.id)
    : undefined

/** A plan's rank is the lowest price of its product, so that paying by the year opens no more than by the month. */
function rankOf(planId: string | null | undefined, artistId: string | null | undefined, { store }: Context) {
  const product = store
    .get('Artist', artistId)
    ?.subscription?.products?.find(({ plans }) => plans?.some((plan) => plan.planId === planId))
  return product?.plans ? Math.min(...product.plans.map(({ amount }) => amount ?? 0)) : 0
}

type Restricted = Pick<Row<'Post'>, 'isPremium' | 'artistId' | 'planId'>

/** Whether the viewer's membership opens what may be for members, or for one plan and those above it. */
export function isAccessible({ isPremium, artistId, planId }: Restricted, context: Context) {
  if (!isPremium || artistId === context.viewer.id) return true
  const patron = patronOf(artistId, context)
  return (
    !!patron && rankOf(patron.subscription?.planId, artistId, context) >= rankOf(planId, artistId, context)
  )
}
