import { useRef } from 'react'
import { PostReplyThread } from '#/components/comments/PostReplyThread'
import { ReplyForm, type ReplyFormHandle } from '#/components/comments/ReplyForm'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import type { useItemComment } from './useItemComment'

export function ItemCommentTemplate({ state, listProps, formProps }: ViewProps<typeof useItemComment>) {
  const { t } = useTranslator('itemComment')
  const form = useRef<ReplyFormHandle>(null)
  if (state.item.status === 'missing') return <NotFoundPage />
  return (
    <ArtistThemeProvider artistId={state.artistId}>
      <PageMeta />
      <BaseLayout
        header={{ back: true, title: t('title') }}
        // A comment names the item's artist.
        customNavigation={state.item.data && <ReplyForm ref={form} {...formProps} />}
      >
        <PostReplyThread
          {...listProps}
          {...state.paging}
          comments={state.comments}
          userId={state.user?.id}
          hiddenHeader
          showReaction
          onClickReply={() => form.current?.focus()}
        />
      </BaseLayout>
    </ArtistThemeProvider>
  )
}
