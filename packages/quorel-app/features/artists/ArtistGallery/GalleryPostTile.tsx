import { Icons } from 'quorel-ui'
import { useState } from 'react'
import { PostType } from '#/api/enumerations/posts'
import type { GalleryPostFragment } from '#/api/fragments/posts.generated'
import type { CurrentUserFragment } from '#/api/fragments/users.generated'
import { premiumAccess } from '#/components/memberships/premiumAccess'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import { MembersOnlyPostNotice } from '#/components/posts/MembersOnlyPostNotice'
import { generatePath, routes } from '#/shell/navigation/routes'
import { markAt, PostTile } from '../postTiles'

interface GalleryPostTileProps {
  post: GalleryPostFragment
  user?: CurrentUserFragment | null
}

export function GalleryPostTile({ post, user }: GalleryPostTileProps) {
  const { showModal } = usePersonalInfoModal()
  const [isNoticeOpen, setNoticeOpen] = useState(false)
  const access = premiumAccess(post, user)
  const isImage = post.resourceType === PostType.Image

  if (access === 'membersOnly')
    return (
      <>
        <PostTile
          locked
          src={(isImage ? post.imageThumbnail : post.videoThumbnail)?.blurUri}
          onClick={() => setNoticeOpen(true)}
        />
        <MembersOnlyPostNotice post={post} open={isNoticeOpen} onClose={() => setNoticeOpen(false)} />
      </>
    )
  return (
    <PostTile
      locked={false}
      src={(isImage ? post.resources?.[0] : post.videoThumbnail)?.uri}
      {...(access === 'open'
        ? { href: generatePath(routes.PostDetail, { postId: post.id }) }
        : { onClick: () => showModal?.() })}
    >
      {!isImage && <Icons.AudioPlay fontSize="large" sx={markAt('80%', '20%')} />}
    </PostTile>
  )
}
