import Avatar from '@mui/material/Avatar'
import ButtonBase from '@mui/material/ButtonBase'
import ClickAwayListener from '@mui/material/ClickAwayListener'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { useRef, useState } from 'react'
import { ReplyForm, type ReplyValues } from '#/components/comments/ReplyForm'
import type { ViewProps } from '#/components/page'
import { tradeStatuses } from '#/components/trades/tradeStatuses'
import { useTranslator } from '#/i18n/useTranslator'
import { scrollManner } from '#/shell/device/lessMotion'
import { TradeDetailView } from '../TradeDetailView'
import { messageRow } from '../TradeMessageItem'
import { TradeDecisionBar } from './TradeDecisionBar'
import type { useMyTradeDetail } from './useMyTradeDetail'

export function MyTradeDetailTemplate({ state, onReply, ...decisions }: ViewProps<typeof useMyTradeDetail>) {
  const { t } = useTranslator('myTradeDetail')
  const { detail, role, user } = state
  const [isWriting, setWriting] = useState(false)
  const rowRef = useRef<HTMLButtonElement>(null)
  const look = detail.status && tradeStatuses[detail.status]
  const canAct = detail.status === 'in_progress' && role !== 'onlooker'
  const isUnknown = detail.trade.status === 'loading' && !detail.status

  async function send(values: ReplyValues) {
    await onReply(values)
    setWriting(false)
    // The new message stands at the head of the list.
    scrollTo({ top: 0, behavior: scrollManner() })
  }

  const row = (
    <ButtonBase
      ref={rowRef}
      disabled={!canAct}
      aria-expanded={isWriting}
      onClick={() => setWriting(!isWriting)}
      sx={{ ...messageRow, width: 'calc(100% - 40px)', mb: 4, gap: 2, justifyContent: 'flex-start' }}
    >
      {user ? (
        <Avatar src={user.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
      ) : (
        <Skeleton variant="circular" width={28} height={28} />
      )}
      <Typography variant="body2" component="span" color="textDisabled">
        {t('sendMessage')}
      </Typography>
    </ButtonBase>
  )
  const bar = isWriting ? (
    // The row closes the form itself, and would open it again.
    <ClickAwayListener
      onClickAway={({ target }) => rowRef.current?.contains(target as Node) || setWriting(false)}
    >
      <div>
        <ReplyForm autoFocus onReply={send} />
      </div>
    </ClickAwayListener>
  ) : (
    <TradeDecisionBar isMyRequest={role === 'requester'} running={state.running} {...decisions} />
  )

  return (
    <TradeDetailView
      detail={detail}
      namespace="myTradeDetail"
      title={t(look ? (role === 'requester' && look.sentTitle) || look.myTitle : 'title')}
      placeholders={1}
      actions={canAct ? { row, bar } : isUnknown ? { row } : undefined}
    />
  )
}
