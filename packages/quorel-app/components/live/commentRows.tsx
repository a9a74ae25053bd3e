import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Typography from '@mui/material/Typography'
import { EmphasizedNumber, Icons } from 'quorel-ui'
import { memo } from 'react'
import { DateFormatter } from '#/i18n/formats'
import { formatAmount } from '#/shell/data/amounts'
import { now } from '#/shell/data/clock'
import type { LiveComment } from './liveComments'

type Props = { comment: LiveComment }
type TipProps = Props & { onClick?: () => void }

const row = { display: 'flex', alignItems: 'flex-start', gap: 2, color: 'white' }
const tipLook = { bgcolor: 'secondary.main', color: 'white' }

// The clocks may be a second apart.
const ageOf = ({ createdAt }: LiveComment) => DateFormatter.formatRelative(Math.min(createdAt ?? 0, now()))

function Face({ comment, size }: Props & { size: number }) {
  // What comes live hasn't passed the cache, which would fill in for a missing small picture.
  const { smallUri, uri } = comment.commenter?.avatar ?? {}
  return <Avatar src={smallUri || uri || undefined} alt="" sx={{ width: size, height: size }} />
}

const Words = ({ comment: { commenter, content }, age }: Props & { age: string }) => (
  <Box component="span" sx={{ minWidth: 0, textAlign: 'left', overflowWrap: 'anywhere' }}>
    <Typography variant="overline" color="inherit" sx={{ display: 'flex', gap: 2, textTransform: 'none' }}>
      <span>{commenter?.displayName}</span>
      <span style={{ flexShrink: 0 }}>{age}</span>
    </Typography>
    <Typography variant="caption" color="inherit" sx={{ display: 'block' }}>
      {content}
    </Typography>
  </Box>
)

const Points = ({ comment }: Props) => (
  <Box
    component="span"
    sx={{ display: 'flex', flexShrink: 0, alignItems: 'center', alignSelf: 'center', gap: 1 }}
  >
    <Icons.Point fontSize="xSmall" color="white" />
    <EmphasizedNumber variant="body2" color="inherit">
      {formatAmount(comment.tip?.points ?? 0)}
    </EmphasizedNumber>
  </Box>
)

/** Every new comment draws the list anew; a row follows only when its age reads differently. */
export const LiveCommentRow = ({ comment }: Props) => <AgedRow comment={comment} age={ageOf(comment)} />

const AgedRow = memo(({ comment, age }: Props & { age: string }) => (
  <Box sx={{ ...row, textShadow: '0 0 3px rgba(0, 0, 0, 0.8)' }}>
    <Face comment={comment} size={28} />
    <Words comment={comment} age={age} />
  </Box>
))

export const SendPointChip = ({ comment, onClick }: TipProps) => (
  <ButtonBase
    onClick={onClick}
    sx={{ ...tipLook, flexShrink: 0, gap: 1, p: 1, pr: 2, borderRadius: '100px' }}
  >
    <Face comment={comment} size={20} />
    <Points comment={comment} />
  </ButtonBase>
)

export const SendPointComment = ({ comment, onClick }: TipProps) => (
  <Box
    component={onClick ? ButtonBase : 'div'}
    onClick={onClick}
    sx={{
      ...row,
      ...tipLook,
      boxSizing: 'border-box',
      width: 'fit-content',
      maxWidth: 1,
      p: 2,
      borderRadius: 2,
    }}
  >
    <Face comment={comment} size={28} />
    <Words comment={comment} age={ageOf(comment)} />
    <Points comment={comment} />
  </Box>
)
