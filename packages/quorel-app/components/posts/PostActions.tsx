import Stack from '@mui/material/Stack'
import { DialogButton, IconButton, InformationModal } from 'quorel-ui'
import { useState } from 'react'
import { useLoginGate } from '#/components/login/loginGate'
import type { PremiumAccess } from '#/components/memberships/premiumAccess'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
import { generatePath, routes } from '#/shell/navigation/routes'
import { Count } from './Count'
import type { PostCardProps } from './PostCard'
import { aboveTapArea } from './PostCardLinkArea'

type Props = Pick<
  PostCardProps,
  'post' | 'onLike' | 'onReply' | 'onClickShare' | 'onDeletePost' | 'loadingDeletePost'
> & {
  access: PremiumAccess
  /** The artist looks at a post of their own, in the console. */
  isEditable: boolean
}

export function PostActions({ post, access, isEditable, onLike, onReply, onClickShare, ...deletion }: Props) {
  const { t } = useTranslator('frame')
  const { handleLoginModal } = useLoginGate()
  const canLike = access === 'open'
  return (
    <Stack direction="row" sx={{ alignItems: 'center', height: 44, px: 2, mt: 'auto' }}>
      {isEditable && (
        <Stack direction="row" sx={{ alignItems: 'center', ...aboveTapArea }}>
          <IconButton.Pencil
            size="medium"
            aria-label={t('edit')}
            href={generatePath(routes.ConsolePostEdit, { postId: post.id })}
          />
          <DeleteButton postId={post.id} {...deletion} />
        </Stack>
      )}
      <span style={{ flex: 1 }} />
      <IconButton.Like
        aria-label={t('like')}
        aria-pressed={!!post.isLike}
        liked={!!post.isLike}
        disabled={!canLike}
        onClick={handleLoginModal(onLike && (() => onLike()))}
        sx={canLike ? aboveTapArea : undefined}
      />
      <Count>{post.likeCount}</Count>
      <IconButton.Reply
        aria-label={t('reply')}
        disabled={access === 'membersOnly'}
        tabIndex={onReply ? 0 : -1}
        onClick={handleLoginModal(onReply && (() => onReply()))}
      />
      <Count>{post.replyCount}</Count>
      {onClickShare && <IconButton.Share aria-label={t('share')} onClick={() => onClickShare()} />}
    </Stack>
  )
}

function DeleteButton({
  postId,
  onDeletePost,
  loadingDeletePost,
}: { postId: string } & Pick<Props, 'onDeletePost' | 'loadingDeletePost'>) {
  const { t } = useTranslator('postDetail')
  const { showMessage, showError } = useMessage()
  const [open, setOpen] = useState(false)
  const close = () => setOpen(false)
  const { run } = useOneAtATime()
  const remove = () =>
    run(async () => {
      try {
        await onDeletePost?.(postId)
        showMessage(t('theDeletionIsComplete'))
      } catch {
        showError(t('anErrorHasOccurred'))
      }
      close()
    })
  return (
    <>
      <IconButton.Trash
        size="medium"
        aria-label={t('delete')}
        onClick={() => onDeletePost && setOpen(true)}
      />
      <InformationModal
        open={open}
        onClose={close}
        title={t('titleModalDelete')}
        content={t('contentModalDelete')}
        cancelText={t('textButtonCloseModalDelete')}
        buttons={
          <DialogButton loading={loadingDeletePost} onClick={remove}>
            {t('textButtonOkModalDelete')}
          </DialogButton>
        }
      />
    </>
  )
}
