import { memo, useDeferredValue } from 'react'
import { premiumAccess } from '#/components/memberships/premiumAccess'
import { type EntryFace, entryFace, type FeedPost, isNearEnd } from './feedRules'
import { MembershipRecommendation, PersonalInformationNotice } from './lockedNotices'
import { PostVideoPlayerItem, type PostVideoPlayerItemProps } from './PostVideoPlayerItem'
import { SnapScrollContainer } from './SnapScrollContainer'
import { useCurrentEntry } from './useCurrentEntry'

interface PostVideoFeedProps extends Pick<PostVideoPlayerItemProps, 'muted' | 'setMuted' | 'onReload'> {
  posts: FeedPost[]
  initialIndex: number
  user: Parameters<typeof premiumAccess>[1]
  onFetchMore: () => void
}

export function PostVideoFeed({ posts, initialIndex, user, onFetchMore, ...player }: PostVideoFeedProps) {
  const ids = posts.map(({ id }) => id)
  const { container, current } = useCurrentEntry(ids, ids[initialIndex], (index) => {
    if (isNearEnd(index, ids.length)) onFetchMore()
  })
  // The video that has arrived starts first; its new neighbour is drawn after that.
  const middle = ids.indexOf(useDeferredValue(ids[current]) ?? '')
  return (
    <SnapScrollContainer ref={container} tabIndex={-1}>
      {posts.map((post, index) => (
        <Entry
          key={post.id}
          post={post}
          face={entryFace(premiumAccess(post, user), index - middle)}
          isCurrent={index === current}
          {...player}
        />
      ))}
    </SnapScrollContainer>
  )
}

const cover = { width: '100%', height: '100%', objectFit: 'cover', borderRadius: 8 } as const

const Entry = memo(function Entry({ face, ...player }: PostVideoPlayerItemProps & { face: EntryFace }) {
  const { post, isCurrent } = player
  const still = face === 'still' ? post.videoThumbnail?.uri : post.videoThumbnail?.blurUri
  return (
    <article aria-current={isCurrent}>
      {face === 'player' ? (
        <PostVideoPlayerItem {...player} />
      ) : (
        still && <img src={still} alt="thumbnail" loading="lazy" decoding="async" style={cover} />
      )}
      {face === 'membersOnly' && <MembershipRecommendation post={post} />}
      {face === 'personalInformation' && <PersonalInformationNotice />}
    </article>
  )
})
