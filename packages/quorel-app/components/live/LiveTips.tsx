import Box from '@mui/material/Box'
import { Fade } from 'quorel-ui'
import { type Dispatch, memo, useReducer, useState } from 'react'
import { styleMixins } from '#/components/layout/styleMixins'
import { SendPointChip, SendPointComment } from './commentRows'
import type { LiveComment } from './liveComments'

type Highlight = LiveComment | undefined
type Choice = { show: Highlight } | { toggle: LiveComment }

const choose = (shown: Highlight, choice: Choice) =>
  'show' in choice ? choice.show : shown?.id === choice.toggle.id ? undefined : choice.toggle

interface Props {
  /** The newest first. */
  sendPoints: LiveComment[]
  /** Is highlighted whenever it is another. */
  lastCommentPoint?: LiveComment
}

/** The strip of a stream's tips, and the card of the highlighted one. */
export function LiveTips({ sendPoints, lastCommentPoint }: Props) {
  const [highlighted, onChoose] = useReducer(choose, undefined)
  const [lastId, setLastId] = useState<string>()
  if (lastCommentPoint?.id !== lastId) {
    setLastId(lastCommentPoint?.id)
    onChoose({ show: lastCommentPoint })
  }
  return (
    <>
      <LiveTipStrip sendPoints={sendPoints} onChoose={onChoose} />
      {highlighted && (
        <Fade key={highlighted.id} in sx={{ px: 4 }}>
          <SendPointComment comment={highlighted} onClick={() => onChoose({ show: undefined })} />
        </Fade>
      )}
    </>
  )
}

// Reversed, a long strip rests at its newest tip.
const LiveTipStrip = ({ sendPoints, onChoose }: Pick<Props, 'sendPoints'> & { onChoose: Dispatch<Choice> }) =>
  sendPoints.length > 0 && (
    <Box
      onPointerDown={(event) => event.stopPropagation()}
      sx={{
        display: 'flex',
        flexDirection: 'row-reverse',
        gap: 2,
        px: 4,
        // Or every letter and comment would paint all tips again.
        contain: 'paint',
        overflowX: 'auto',
        overscrollBehaviorX: 'contain',
        '& > :first-of-type': { mr: 'auto' },
        ...styleMixins.hideScrollbar,
      }}
    >
      {sendPoints.map((comment) => (
        <StripChip key={comment.id} comment={comment} onChoose={onChoose} />
      ))}
    </Box>
  )

const StripChip = memo(({ comment, onChoose }: { comment: LiveComment; onChoose: Dispatch<Choice> }) => (
  <SendPointChip comment={comment} onClick={() => onChoose({ toggle: comment })} />
))
