import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { startTransition, useEffect, useEffectEvent, useState } from 'react'
import {
  catchError,
  concatMap,
  defer,
  EMPTY,
  map,
  merge,
  repeat,
  retry,
  Subject,
  scan,
  switchMap,
  tap,
  throttleTime,
  timer,
} from 'rxjs'
import {
  GetOlderCommentsDocument,
  LiveStreamCommentCreatedDocument,
  LiveStreamLikedDocument,
  LiveStreamSubscribedDocument,
} from '#/api/operations/live-streams.generated'
import { itemsOf } from '#/shell/data/connection'
import { askerOf } from '#/shell/data/sendCharge'
import { usePagedList } from '#/shell/data/usePagedList'
import { growingPause } from '#/shell/device/onReconnect'
import { commentsPerPage, isTip, type LiveComment, mergeComments } from './liveComments'

interface Heard {
  received: LiveComment[]
  /** The latest tip that came as it was sent. */
  lastTip?: LiveComment
  likeCount: number
  audienceCount: number
}

const nothingHeard: Heard = { received: [], likeCount: 0, audienceCount: 0 }

const pauseBeforeRetrying = 2000
/** Where a line lets no events through, the comments are asked for as often as this. */
const longestPause = 10_000
const startPauses = () => growingPause(pauseBeforeRetrying, longestPause)
// A busy stream redraws the screen this often, not with every event.
const drawEvery = 250

/** The newest comments back to a known one. Before anything is known, the list itself asks for the rest. */
async function askMissed(
  client: ApolloClient,
  id: string,
  known?: ReadonlySet<string>,
  cursor?: string,
): Promise<LiveComment[]> {
  const pageInput = cursor ? { cursor } : { limit: commentsPerPage }
  const { liveStreamComments: page } = await askerOf(client, true)(GetOlderCommentsDocument, {
    id,
    pageInput,
  })
  const comments: LiveComment[] = itemsOf(page)
  const { hasNextPage, endCursor } = page?.pageInfo ?? {}
  const goesOn = known && hasNextPage && endCursor && !comments.some((comment) => known.has(comment.id))
  return goesOn ? comments.concat(await askMissed(client, id, known, endCursor)) : comments
}

function hear(
  client: ApolloClient,
  id: string,
  sent: Subject<LiveComment>,
  listed: () => LiveComment[] | undefined,
) {
  const interruptions = new Subject<void>()
  /** What was known as the first interruption began that isn't made up for yet. */
  let known: ReadonlySet<string> | undefined

  // The events stay out of the cache, which would keep thousands of comments on the device.
  function follow<Data>(query: TypedDocumentNode<Data, { id: string }>, onGap = () => {}) {
    let nextPause = startPauses()
    return defer(() => client.subscribe({ query, variables: { id }, fetchPolicy: 'no-cache' })).pipe(
      catchError(() => EMPTY),
      repeat({
        delay() {
          onGap()
          return timer(nextPause()).pipe(tap(onGap))
        },
      }),
      concatMap(({ data }) => (data ? [data as Data] : [])),
      tap(() => {
        nextPause = startPauses()
      }),
    )
  }

  // What was said meanwhile is fetched once a new subscription has held for a moment.
  const missed = interruptions.pipe(
    tap(() => {
      const comments = listed()
      known ??= comments && new Set(comments.map((comment) => comment.id))
    }),
    switchMap(() => {
      const nextPause = startPauses()
      return timer(pauseBeforeRetrying * 1.5).pipe(
        concatMap(() => askMissed(client, id, known)),
        retry({ delay: () => timer(nextPause()) }),
      )
    }),
    concatMap((comments) => {
      known = undefined
      return comments
    }),
  )
  const created = follow(LiveStreamCommentCreatedDocument, () => interruptions.next()).pipe(
    concatMap(({ liveStreamCommentCreated: comment }) => (comment ? [comment] : [])),
  )

  type Change = Partial<Heard> & { comment?: LiveComment }
  return merge<Change[]>(
    created.pipe(map((comment) => ({ comment, ...(isTip(comment) && { lastTip: comment }) }))),
    merge(missed, sent).pipe(map((comment) => ({ comment }))),
    follow(LiveStreamLikedDocument).pipe(map((data) => ({ likeCount: data.liveStreamLiked?.count ?? 0 }))),
    follow(LiveStreamSubscribedDocument).pipe(
      map((data) => ({ audienceCount: data.liveStreamSubscribed?.count ?? 0 })),
    ),
  )
}

/** The comments, tips and counts of a stream. Lists have the newest first. */
export function useLiveFeed(id: string, { skip }: { skip: boolean }) {
  const client = useApolloClient()
  const [heard, setHeard] = useState(nothingHeard)
  const [sent] = useState(() => new Subject<LiveComment>())
  const older = usePagedList({
    query: GetOlderCommentsDocument,
    variables: { id, pageInput: { limit: commentsPerPage } },
    list: (data) => data.liveStreamComments,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    skip,
  })

  const { received, ...latest } = heard
  const comments = mergeComments(older.items, received).reverse()
  const listed = useEffectEvent(() => (older.data ? comments : undefined))

  useEffect(() => {
    if (skip) return
    const hearing = hear(client, id, sent, () => listed())
      .pipe(
        scan(
          (all, { comment, ...change }) => ({
            ...all,
            ...change,
            received: comment ? [...all.received, comment] : all.received,
          }),
          nothingHeard,
        ),
        throttleTime(drawEvery, undefined, { leading: true, trailing: true }),
      )
      .subscribe((all) => startTransition(() => setHeard(all)))
    return () => hearing.unsubscribe()
  }, [client, id, sent, skip])

  return {
    ...latest,
    comments,
    sendPoints: comments.filter(isTip),
    isFetched: !!older.data,
    paging: older.paging,
    /** Lists the user's own comment without waiting for its event. */
    add: (comment: LiveComment) => sent.next(comment),
  }
}
