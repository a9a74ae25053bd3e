import { Divider, Fade } from 'quorel-ui'
import { useState } from 'react'
import { PostReplyThread } from '#/components/comments/PostReplyThread'
import { ReplyForm } from '#/components/comments/ReplyForm'
import type { ViewProps } from '#/components/page'
import { PostDetailBody, PostDetailSkeleton } from '#/components/posts/PostDetailBody'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { routes } from '#/shell/navigation/routes'
import type { useConsolePostDetail } from './useConsolePostDetail'

export function ConsolePostDetailTemplate({
  state,
  listProps,
  formProps,
  ...actions
}: ViewProps<typeof useConsolePostDetail>) {
  const { user, replies } = state
  const [showsForm, setShowsForm] = useState(true)
  return (
    <ConsolePage
      back={routes.ConsolePost}
      bottomBar={showsForm && state.post.status !== 'missing' && <ReplyForm {...formProps} />}
    >
      <PageState
        of={state.post}
        placeholder={
          <>
            <PostDetailSkeleton />
            <Divider />
            <PostReplyThread loading={replies.paging.loading} />
          </>
        }
      >
        {(post) => (
          <>
            <Fade>
              <PostDetailBody
                {...actions}
                post={post}
                userId={user?.id}
                loadingDeletePost={state.loadingDeletePost}
                isConsole
                enableEmbedHtml
                onReply={() => setShowsForm(!showsForm)}
              />
            </Fade>
            <Divider />
            <PostReplyThread
              {...listProps}
              {...replies.paging}
              comments={replies.items}
              commentCount={post.replyCount}
              userId={user?.id}
            />
          </>
        )}
      </PageState>
    </ConsolePage>
  )
}
