import { Icons } from 'quorel-ui'
import { PostType } from '#/api/enumerations/posts'
import type { GalleryPostFragment } from '#/api/fragments/posts.generated'
import type { CurrentUserStateFragment } from '#/api/fragments/users.generated'
import { premiumAccess } from '#/components/memberships/premiumAccess'
import { usePremiumLink } from '#/components/memberships/usePremiumLink'
import { MembersOnlyPostNotice } from '#/components/posts/MembersOnlyPostNotice'
import { generatePath, routes } from '#/shell/navigation/routes'
import { markAt, PostTile } from '../postTiles'

interface GalleryPostTileProps {
  post: GalleryPostFragment
  user?: CurrentUserStateFragment | null
}

export function GalleryPostTile({ post, user }: GalleryPostTileProps) {
  const access = premiumAccess(post, user)
  const { link, notice } = usePremiumLink(access, generatePath(routes.PostDetail, { postId: post.id }))
  const isImage = post.resourceType === PostType.Image

  if (access === 'membersOnly')
    return (
      <>
        <PostTile locked src={(isImage ? post.imageThumbnail : post.videoThumbnail)?.blurUri} {...link} />
        <MembersOnlyPostNotice {...notice} post={post} />
      </>
    )
  return (
    <PostTile locked={false} src={(isImage ? post.resources?.[0] : post.videoThumbnail)?.uri} {...link}>
      {!isImage && <Icons.AudioPlay fontSize="large" sx={markAt('80%', '20%')} />}
    </PostTile>
  )
}
