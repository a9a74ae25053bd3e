import type { ArtistPostVideoFragment } from '#/api/fragments/posts.generated'
import { useModeration } from '#/components/comments/useModeration'
import { useShare } from '#/components/sharing/shareContent'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useLikePost } from './useLikePost'

/** What a viewer can do with the post of a screen. After a block, `refetch` runs and the artist's home opens. */
export function usePostActions(
  {
    id,
    artistId,
    artist,
    content,
    isLike,
    likeCount,
  }: Pick<ArtistPostVideoFragment, 'id' | 'artistId' | 'artist' | 'content' | 'isLike' | 'likeCount'>,
  sharePath: string,
  refetch: () => Promise<unknown>,
) {
  const { t } = useTranslator('postDetail')
  const { showMessage, showError } = useMessage()
  const { router } = useRouteNavigation()
  const { onReportUser, onBlockUser } = useModeration('post', refetch)
  const likePost = useLikePost()
  const sharePage = useShare(sharePath)
  return {
    onLike: () => likePost(id, isLike, likeCount),
    onReportArtist: () => onReportUser(id, artist?.id ?? '', artist?.formattedAccountId ?? ''),
    async onBlockArtist() {
      await onBlockUser(artistId ?? '')
      showMessage(t('blockArtistSuccess'))
      if (artistId && router.isHere()) router.push(generatePath(routes.ArtistTop, { artistId }))
    },
    async onClickShare() {
      const title = artist?.displayName || t('metaTitle', runtimeConfig.appName)
      const text = content || t('metaDescription', '')
      await sharePage({ title, text }).catch(showError)
    },
  }
}
