import Typography from '@mui/material/Typography'
import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import { type PremiumAccess, premiumAccess } from '#/components/memberships/premiumAccess'
import type { ViewProps } from '#/components/page'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import { CenteredMessage } from '#/components/states/CenteredMessage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PostTile, PostTileGrid } from '../postTiles'
import type { useArtistPostVideos } from './useArtistPostVideos'

export function ArtistPostVideosTemplate({ state }: ViewProps<typeof useArtistPostVideos>) {
  const { t } = useTranslator('artistPostVideos')
  const notice = (
    <Typography align="center" color="textSecondary">
      {t('postNotExist')}
    </Typography>
  )
  return (
    <ArtistTabPage {...state.tab} back title={t('title')}>
      <PostTileGrid
        shape={{ height: '30vh' }}
        placeholders={9}
        gap={0}
        nodes={state.posts.map((post) => (
          <PostVideoTile key={post.id} post={post} access={premiumAccess(post, state.tab.viewer.user)} />
        ))}
        emptyMessage={<CenteredMessage message={notice} />}
        {...state.paging}
      />
    </ArtistTabPage>
  )
}

// A locked video opens the feed too, which says itself what would unlock it.
function PostVideoTile({ post, access }: { post: PostBoxFragment; access: PremiumAccess }) {
  const { showModal } = usePersonalInfoModal()
  const locked = access === 'membersOnly'
  return (
    <PostTile
      locked={locked}
      src={locked ? post.videoThumbnail?.blurUri : post.videoThumbnail?.uri}
      {...(access === 'personalInformation'
        ? { onClick: () => showModal?.() }
        : { href: generatePath(routes.PostVideoDetailModal, { postId: post.id }) })}
    />
  )
}
