import Stack from '@mui/material/Stack'
import useEventCallback from '@mui/utils/useEventCallback'
import { IconButton } from 'quorel-ui'
import { memo, type ReactNode, useEffect, useState } from 'react'
import { useFormContext, useFormState } from 'react-hook-form'
import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { lettersFirst } from '#/components/forms/lettersFirst'
import { SectionBox } from '#/components/layout/boxes'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import type { ViewProps } from '#/components/page'
import { PrepaidPointChargeSheet } from '#/components/points/PrepaidPointChargeSheet'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { commentRule, PointTipSheet } from './PointTipSheet'
import type { useLiveDetail } from './useLiveDetail'

const likedFor = 3000
const emptyComment = { content: '' }

type Props = ViewProps<typeof useLiveDetail>
type BarProps = Pick<Props, 'onComment' | 'onLike' | 'onShare' | 'onSendPoint'> &
  Pick<Props['state'], 'phase' | 'artist' | 'point' | 'isCardRegistered' | 'isTipping'>

/** The screen changes with every comment that comes; the bar, in which the fan is typing, stays as it is. */
export function LiveCommentBar({ state, ...actions }: Props) {
  const { phase, artist, point, isCardRegistered, isTipping } = state
  return (
    <Bar
      {...{ phase, artist, point, isCardRegistered, isTipping }}
      onComment={useEventCallback(actions.onComment)}
      onLike={useEventCallback(actions.onLike)}
      onShare={useEventCallback(actions.onShare)}
      onSendPoint={useEventCallback(actions.onSendPoint)}
    />
  )
}

const Bar = memo(function Bar({ onComment, onLike, onShare, onSendPoint, ...state }: BarProps) {
  const { t } = useTranslator('liveDetail')
  const [isTipOpen, setTipOpen] = useState(false)
  const [isChargeOpen, setChargeOpen] = useState(false)
  return (
    <SectionBox data-uncovered sx={{ bgcolor: 'background.default', pb: safeAreaInsets.safeAreaBottom }}>
      <Form
        namespace="postDetail"
        schema={(joi) => ({ content: commentRule(joi).allow('') })}
        defaultValues={emptyComment}
        keptAs="comment"
        open
        checksLater
        onSubmit={async (values, form) => {
          await onComment(values)
          form.reset()
        }}
        sx={{
          display: 'grid',
          gridTemplateColumns: 'minmax(0, 1fr) auto auto',
          alignItems: 'center',
          p: 2,
          pl: 3,
        }}
      >
        <LiveCommentField />
        <BarButtons isLoading={state.phase === 'loading'}>
          <IconButton.Share aria-label={t('frame:share')} onClick={onShare} />
          {runtimeConfig.modules.prepaidPoint && (
            <IconButton.Point
              unique={false}
              aria-label={t('sendPoint')}
              disabled={state.phase === 'loading'}
              onClick={() => setTipOpen(true)}
            />
          )}
          <LikeButton onLike={onLike} />
        </BarButtons>
      </Form>
      <PointTipSheet
        open={isTipOpen}
        artist={state.artist}
        point={state.point}
        isCardRegistered={state.isCardRegistered}
        sending={state.isTipping}
        onClose={() => setTipOpen(false)}
        onSubmit={onSendPoint}
        onOpenPointCharge={() => setChargeOpen(true)}
      />
      <PrepaidPointChargeSheet
        open={isChargeOpen}
        onClose={() => setChargeOpen(false)}
        pageName="liveStream"
      />
    </SectionBox>
  )
})

const Input = lettersFirst('input')

function LiveCommentField() {
  const { t } = useTranslator('frame')
  const { trigger } = useFormContext()
  // The first check is a slow one, which the first letter shouldn't wait for.
  useEffect(() => void trigger(), [trigger])
  return (
    <TextInputField
      name="content"
      autoComplete="off"
      helperText={null}
      titleProps={{ sx: { display: 'none' } }}
      slotProps={{
        input: { inputComponent: Input },
        htmlInput: { enterKeyHint: 'send', 'aria-label': t('reply') },
      }}
      sx={{ m: 0, minWidth: 0, '& .MuiInputBase-root:not(.Mui-error) fieldset': { border: 0 } }}
    />
  )
}

const folded = { maxWidth: 0, opacity: 0 }
// Made anew, the button would bring its styles with the first letter.
const absent = { display: 'none' }

/** While something is typed, the buttons give way to the one that sends it. */
function BarButtons({ isLoading, children }: { isLoading: boolean; children: ReactNode }) {
  const { t } = useTranslator('liveDetail')
  const { isDirty } = useFormState()
  return (
    <>
      <Stack
        direction="row"
        inert={isDirty}
        sx={{ overflow: 'hidden', transition: '0.2s', maxWidth: 132 }}
        style={isDirty ? folded : undefined}
      >
        {children}
      </Stack>
      <IconButton.Send
        type="submit"
        size="medium"
        color="primary.main"
        aria-label={t('sendComment')}
        // A comment names the stream's artist.
        disabled={isLoading}
        // The keyboard stays for the next comment.
        onMouseDown={(event) => event.preventDefault()}
        style={isDirty ? undefined : absent}
      />
    </>
  )
}

function LikeButton({ onLike }: { onLike: () => void }) {
  const { t } = useTranslator('frame')
  const [press, setPress] = useState<{ isHeld: boolean }>()
  useEffect(() => {
    if (!press || press.isHeld) return
    const timer = setTimeout(() => setPress(undefined), likedFor)
    return () => clearTimeout(timer)
  }, [press])
  return (
    <IconButton.Like
      aria-label={t('like')}
      liked={!!press}
      // The icon is exchanged under the finger, and a press on what has gone makes no click.
      sx={{ '& *': { pointerEvents: 'none' } }}
      onPointerDown={() => setPress({ isHeld: true })}
      onPointerLeave={() => press?.isHeld && setPress({ isHeld: false })}
      onClick={() => {
        setPress({ isHeld: false })
        onLike()
      }}
    />
  )
}
