import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import { Icons } from 'quorel-ui'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { type ReactNode, Suspense } from 'react'
import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import { CoverPicture } from '#/components/media/CoverPicture'
import { onDemand } from '#/components/page'
import { ImageCarousel } from './ImageCarousel'
import { MembersOnlyPostOverlay } from './MembersOnlyPostOverlay'
import { YouTubePlayer } from './YouTubePlayer'

export interface PostMediaProps {
  post: PostBoxFragment
  /** In a list the media only show what the post holds; they play on its own page. */
  clickable?: boolean
  sx?: SxProps<Theme>
}

const fill = { display: 'block', width: '100%', height: '100%' } as const

const Preview = ({ children }: { children: ReactNode }) => (
  <>
    {children}
    <Box sx={{ position: 'absolute', inset: 0, display: 'grid', placeItems: 'center' }}>
      <Icons.Play color="white" sx={{ fontSize: 52 }} />
    </Box>
  </>
)

function Video({ post, clickable }: PostMediaProps) {
  const { uri, videoId } = post.resource ?? {}
  const poster = post.videoThumbnail?.uri
  if (clickable)
    return (
      <Preview>
        <CoverPicture src={poster ?? (videoId && `https://i.ytimg.com/vi/${videoId}/hqdefault.jpg`)} />
      </Preview>
    )
  if (videoId) return <YouTubePlayer videoId={videoId} />
  return (
    // biome-ignore lint/a11y/useMediaCaption: artists upload no captions
    <video controls playsInline preload="metadata" poster={poster ?? undefined} style={fill}>
      <source src={uri ?? ''} type="video/mp4" />
    </video>
  )
}

const SoundPlayer = onDemand(async () => ({
  default: (await import('#/components/players/AudioResourcePlayer')).AudioResourcePlayer,
}))

// As high as the player, so that the text below doesn't move when its code arrives.
const Sound = ({ post, clickable }: PostMediaProps) => (
  <Box inert={clickable} sx={{ height: 1, minHeight: 128 }}>
    <Suspense>
      <SoundPlayer uri={post.resource?.uri ?? ''} />
    </Suspense>
  </Box>
)

function Images({ post, clickable }: PostMediaProps) {
  const uris = imagesOf(post)
  return !clickable && uris.length > 1 ? (
    <ImageCarousel uris={uris} alt={post.content ?? ''} />
  ) : (
    <CoverPicture src={uris[0]} alt={post.content} />
  )
}

const imagesOf = ({ resources, resource }: PostBoxFragment) =>
  (resources?.length ? resources : [resource]).flatMap((image) => image?.uri || [])

const kinds = {
  video: { Open: Video, hasMedia: (post: PostBoxFragment) => !!post.resource },
  sound: { Open: Sound, hasMedia: (post: PostBoxFragment) => !!post.resource },
  image: {
    Open: Images,
    hasMedia: (post: PostBoxFragment) => !!post.resources?.length || !!post.resource?.uri,
  },
  text: null,
}

/** The picture, film or sound of a post; for members only, a veil over its blurred preview. */
export function PostMedia({ post, clickable = true, sx }: PostMediaProps) {
  const kind = post.resourceType && kinds[post.resourceType]
  if (!kind?.hasMedia(post)) return null
  const isCarousel =
    post.resourceType === 'image' && !clickable && post.isAccessible && imagesOf(post).length > 1
  return (
    <Box
      sx={layerSx(
        {
          position: 'relative',
          flexShrink: 0,
          height: isCarousel ? 'auto' : 160,
          overflow: 'hidden',
          bgcolor: 'grey.100',
        },
        sx,
      )}
    >
      {post.isAccessible ? (
        <kind.Open post={post} clickable={clickable} />
      ) : (
        <>
          <CoverPicture
            src={post.videoThumbnail?.blurUri ?? post.imageThumbnail?.blurUri}
            alt={post.resourceType === 'image' ? post.content : ''}
          />
          <MembersOnlyPostOverlay planId={post.planId ?? ''} planTitle={post.planTitle ?? ''} />
        </>
      )}
    </Box>
  )
}
