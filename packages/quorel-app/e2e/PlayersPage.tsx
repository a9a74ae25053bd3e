import { useQuery } from '@apollo/client/react'
import { fixture } from '#/api/fixture'
import { PortfolioDocument } from '#/api/operations/owned-items.generated'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { VideoItemDetailBody } from '#/components/ownedItems/VideoItemDetailBody'
import type { MediaResource } from '#/components/players/resources'
import { PostCard } from '#/components/posts/PostCard'
import { ItemResourceViewer } from '#/components/viewer/ItemResourceViewer'
import { PostDetailDocument } from '#/features/community/PostDetail/PostDetail.generated'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

const nothing = () => {}

/**
 * What no screen shows: players side by side (`?posts=ID,ID&film=ID`), and a protected picture to a visitor
 * (`?picture=FILE`).
 */
export default function PlayersPage() {
  const { posts, film, picture } = useRouteNavigation().router.query
  const resource = fixture<MediaResource>({
    dashUri: `/local/media/${picture}`,
    drm: { encryptingStatus: 'encrypted' },
  })
  return (
    <BaseLayout>
      {film && <Film id={film} />}
      {posts?.split(',').map((id) => (
        <Post key={id} postId={id} />
      ))}
      {picture && <ItemResourceViewer open resource={resource} onClose={nothing} />}
    </BaseLayout>
  )
}

function Post({ postId }: { postId: string }) {
  const post = useQuery(PostDetailDocument, { variables: { postId } }).data?.post
  return post && <PostCard post={post} clickable={false} fullWidth />
}

function Film({ id }: { id: string }) {
  const portfolio = useQuery(PortfolioDocument, { variables: { id } }).data?.portfolio
  return (
    portfolio && (
      <VideoItemDetailBody
        portfolio={portfolio}
        isFlipped
        onReverseThumbnail={nothing}
        onOpenFullScreen={nothing}
        onOpenMultipleImage={nothing}
      />
    )
  )
}
