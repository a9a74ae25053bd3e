import { Divider, Fade } from 'quorel-ui'
import { useRef } from 'react'
import { PostReplyThread } from '#/components/comments/PostReplyThread'
import { ReplyForm, type ReplyFormHandle } from '#/components/comments/ReplyForm'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { MembersOnlyPostNotice } from '#/components/posts/MembersOnlyPostNotice'
import { PostDetailBody, PostDetailSkeleton } from '#/components/posts/PostDetailBody'
import { PageState } from '#/components/states/PageState'
import { routeNames } from '#/shell/navigation/routes'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import type { usePostDetail } from './usePostDetail'

export function PostDetailTemplate({
  state,
  listProps,
  formProps,
  onLeave,
  ...actions
}: ViewProps<typeof usePostDetail>) {
  const { user } = state
  const form = useRef<ReplyFormHandle>(null)
  return (
    <ArtistThemeProvider artistId={state.artistId}>
      <PageMeta title={[routeNames.PostDetail, state.artistName]} />
      <BaseLayout
        header={{ back: true, defaultBackPage: state.artistPage }}
        customNavigation={state.post.data?.isAccessible && <ReplyForm ref={form} {...formProps} />}
      >
        <PageState of={state.post} placeholder={<PostDetailSkeleton />}>
          {(post) => (
            <>
              <Fade>
                <PostDetailBody
                  {...actions}
                  post={post}
                  userId={user?.id}
                  isMembershipPersonalInformationRequired={user?.isMembershipPersonalInformationRequired}
                  enableEmbedHtml
                  onReply={() => form.current?.focus()}
                />
              </Fade>
              <Divider />
              {post.isAccessible && (
                <PostReplyThread
                  {...listProps}
                  {...state.paging}
                  comments={state.replies}
                  commentCount={post.replyCount}
                  userId={user?.id}
                  showReaction
                  hiddenReply
                />
              )}
              <MembersOnlyPostNotice open={state.isClosed} onClose={onLeave} post={post} />
            </>
          )}
        </PageState>
      </BaseLayout>
    </ArtistThemeProvider>
  )
}
