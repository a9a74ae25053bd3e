import Box from '@mui/material/Box'
import { createRef, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { styleMixins } from '#/components/layout/styleMixins'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { skippedWhenFar } from '#/components/lists/ListRow'
import type { Paging } from '#/components/lists/useNextPage'
import { FailureLine } from '#/components/states/FailureLine'
import { LiveCommentRow, SendPointComment } from './commentRows'
import { commentsPerPage, isTip, type LiveComment } from './liveComments'

export const liveCommentListHandle = createRef<{ toBottom: () => void }>()

// However many have come, a list that follows the stream draws only these.
const followedRows = 50
const nearEnd = 24

// With a gap, and each row a layer of its own, a new row doesn't style and paint the others again.
const rows = { spacing: '8px', useFlexGap: true }
const row = { style: { contain: 'content' } }

interface Props extends Paging {
  comments: LiveComment[]
  /** Pixels of its lower end that something lies over. */
  covered?: number
}

/** `comments` have the newest first, and are drawn from the bottom up. At its end the list follows what comes. */
export function LiveCommentList({ comments, covered = 0, ...paging }: Props) {
  // Laid out in reverse, the box counts its scrolling from the bottom.
  const box = useRef<HTMLElement>(null)
  const isFollowing = useRef(true)
  const [heldBack, setHeldBack] = useState<number>()
  const undrawn = heldBack ?? Math.max(0, comments.length - followedRows)

  function toBottom() {
    isFollowing.current = true
    if (box.current) box.current.scrollTop = 0
  }
  useImperativeHandle(liveCommentListHandle, () => ({ toBottom }))
  useLayoutEffect(() => {
    if (isFollowing.current) toBottom()
  })

  function onScroll() {
    isFollowing.current = box.current!.scrollTop > -nearEnd
    setHeldBack(isFollowing.current ? undefined : undrawn)
  }

  async function showOlder() {
    if (undrawn) setHeldBack(Math.max(0, undrawn - commentsPerPage))
    else await paging.onFetchMore?.()
  }

  return (
    <Box
      ref={box}
      role="log"
      // Without a mouse, the arrow keys scroll it.
      tabIndex={0}
      onScroll={onScroll}
      sx={{
        display: 'flex',
        flexDirection: 'column-reverse',
        contain: 'paint',
        maxHeight: 312,
        minHeight: 0,
        boxSizing: 'border-box',
        px: 4,
        pb: `${covered}px`,
        overflowY: 'auto',
        overscrollBehaviorY: 'contain',
        ...styleMixins.hideScrollbar,
      }}
    >
      {comments.length > 0 && (
        <InfiniteList
          nodes={comments
            .slice(0, comments.length - undrawn)
            .map((comment) =>
              isTip(comment) ? (
                <SendPointComment key={comment.id} comment={comment} />
              ) : (
                <LiveCommentRow key={comment.id} comment={comment} />
              ),
            )}
          hasNextPage={undrawn > 0 || paging.hasNextPage}
          onFetchMore={showOlder}
          componentProps={rows}
          itemComponent="div"
          itemComponentProps={row}
          // Whoever scrolls back must find the rows painted.
          fadeSx={heldBack === undefined ? skippedWhenFar : undefined}
          inverted="inBox"
          hiddenLoading
        />
      )}
      <FailureLine error={paging.error} />
    </Box>
  )
}
