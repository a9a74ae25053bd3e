import { useRef } from 'react'
import { PostReplyItem, PostReplyItemSkeleton } from '#/components/comments/PostReplyItem'
import { PostReplyThread } from '#/components/comments/PostReplyThread'
import { ReplyForm, type ReplyFormHandle } from '#/components/comments/ReplyForm'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import type { useReplyDetail } from './useReplyDetail'

export function ReplyDetailTemplate({ state, listProps, onReply }: ViewProps<typeof useReplyDetail>) {
  const { t } = useTranslator()
  const { isKnown, comment, user } = state
  const form = useRef<ReplyFormHandle>(null)
  return (
    <ArtistThemeProvider artistId={state.artistId}>
      <PageMeta />
      <BaseLayout
        header={{ back: true, title: t('reply') }}
        // A reply names the artist, and whom it answers.
        customNavigation={
          isKnown && (
            <ReplyForm
              ref={form}
              visibleImage
              onReply={onReply}
              replyToDisplayName={comment?.commenter?.displayName}
            />
          )
        }
      >
        {comment ? (
          <PostReplyItem
            {...listProps}
            comment={comment}
            userId={user?.id}
            divider
            showReaction
            onClickReply={() => form.current?.focus()}
          />
        ) : (
          !isKnown && <PostReplyItemSkeleton divider />
        )}
        {(comment || !isKnown) && (
          <PostReplyThread
            {...listProps}
            {...state.paging}
            comments={state.replies}
            userId={user?.id}
            hiddenHeader
            hiddenReply
            showReaction
            inverted
          />
        )}
      </BaseLayout>
    </ArtistThemeProvider>
  )
}
