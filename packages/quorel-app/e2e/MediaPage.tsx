import { useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { PortfolioDocument } from '#/api/operations/owned-items.generated'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { AudioItemDetailBody } from '#/components/ownedItems/AudioItemDetailBody'
import { OwnedItemFrame } from '#/components/ownedItems/OwnedItemFrame'
import { VideoItemDetailBody } from '#/components/ownedItems/VideoItemDetailBody'
import { AudioPlayButton } from '#/components/players/AudioPlayButton'
import { PostCard } from '#/components/posts/PostCard'
import { ItemResourceViewer } from '#/components/viewer/ItemResourceViewer'
import { PostDetailDocument } from '#/features/community/PostDetail/PostDetail.generated'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

/** Shows what its address names for journeys: `?item=ID`, `?posts=ID,ID`, `?button=FILE`, `?picture=FILE`. */
export default function MediaPage() {
  const { router } = useRouteNavigation()
  window.router = router
  const { item, posts, button, picture, drm } = router.query
  return (
    <BaseLayout header={{ back: true, type: 'modal' }}>
      {item && <OwnedItem id={item} />}
      {posts?.split(',').map((id) => (
        <Post key={id} postId={id} />
      ))}
      {button && <AudioPlayButton resource={resourceOf(button, drm)} />}
      {picture && <ItemResourceViewer open resource={resourceOf(picture, drm)} onClose={() => {}} />}
    </BaseLayout>
  )
}

const resourceOf = (file: string, encryptingStatus?: string) => ({
  smallUri: `/local/media/${file}`,
  dashUri: `/local/media/${file}`,
  drm: { encryptingStatus },
})

function Post({ postId }: { postId: string }) {
  const post = useQuery(PostDetailDocument, { variables: { postId } }).data?.post
  return post && <PostCard post={post} clickable={false} fullWidth />
}

function OwnedItem({ id }: { id: string }) {
  const { data, previousData } = useQuery(PortfolioDocument, { variables: { id } })
  const portfolio = (data ?? previousData)?.portfolio
  const [isFlipped, setFlipped] = useState(false)
  const [shown, setShown] = useState<'faces' | 'gallery'>()
  if (!portfolio?.item) return null
  const { type, thumbnail, images, isDrm } = portfolio.item
  const Body =
    type === 'audio' ? AudioItemDetailBody : type === 'video' ? VideoItemDetailBody : OwnedItemFrame
  return (
    <>
      <Body
        portfolio={portfolio}
        isFlipped={isFlipped}
        onReverseThumbnail={() => setFlipped(!isFlipped)}
        onOpenFullScreen={() => setShown('faces')}
        onOpenMultipleImage={() => setShown('gallery')}
        onClickProtectUserItem={async () => {}}
      />
      <ItemResourceViewer
        {...{ thumbnail, images, isDrm, isFlipped }}
        open={!!shown}
        showMultipleImage={shown === 'gallery'}
        onClose={() => setShown(undefined)}
      />
    </>
  )
}
