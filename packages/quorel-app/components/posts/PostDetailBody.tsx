import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import { AuthoredTextSkeleton } from './AuthoredTextSkeleton'
import { PostCard, type PostCardProps } from './PostCard'

const mediaHeight = 266
const mediaHeights = { sound: 'fit-content', image: '100%', video: mediaHeight, text: mediaHeight }

type PostDetailBodyProps = Omit<
  PostCardProps,
  'fullWidth' | 'fullContent' | 'clickable' | 'sx' | 'mediaProps'
>

/** A post on a page of its own. */
export function PostDetailBody(props: PostDetailBodyProps) {
  const { resourceType, isAccessible } = props.post
  // The veil of a closed post has no height of its own.
  const height = resourceType && isAccessible ? mediaHeights[resourceType] : mediaHeight
  return (
    <PostCard
      {...props}
      fullWidth
      fullContent
      clickable={false}
      sx={{ borderRadius: 0 }}
      // The height is kept free until the picture tells its own.
      mediaProps={{ sx: { height, '& > img': { aspectRatio: 'auto 4 / 3' } } }}
    />
  )
}

export const PostDetailSkeleton = () => (
  <div>
    <Skeleton variant="rectangular" height={mediaHeight} />
    <Box sx={{ px: 4, pb: 8 }}>
      <AuthoredTextSkeleton />
    </Box>
  </div>
)
