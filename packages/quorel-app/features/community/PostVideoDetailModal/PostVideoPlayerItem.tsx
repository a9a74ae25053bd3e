import { useEffect, useEffectEvent, useState } from 'react'
import { reloadFailed } from '#/components/players/playback'
import type { FeedPost } from './feedRules'
import { PostVideoControls } from './PostVideoControls'

export interface PostVideoPlayerItemProps {
  post: FeedPost
  isCurrent: boolean
  muted: boolean
  setMuted: (muted: boolean) => void
  onReload: () => Promise<unknown>
}

const cover = { display: 'block', width: '100%', height: '100%', objectFit: 'cover' } as const

export function PostVideoPlayerItem({
  post,
  isCurrent,
  muted,
  setMuted,
  onReload,
}: PostVideoPlayerItemProps) {
  const [video, setVideo] = useState<HTMLVideoElement | null>(null)
  const [isPaused, setPaused] = useState(false)
  if (isPaused && !isCurrent) setPaused(false)
  const playing = isCurrent && !isPaused
  const uri = post.resource?.uri

  useEffect(() => {
    if (!video || !uri) return
    video.src = uri
    return () => {
      // Left to the collector, the element would hold on to its decoder and its connection.
      video.removeAttribute('src')
      video.load()
    }
  }, [video, uri])

  // Browsers refuse sound before the first tap, and some refuse a silent start too.
  const onRefused = useEffectEvent(() => (muted ? setPaused(true) : setMuted(true)))
  // biome-ignore lint/correctness/useExhaustiveDependencies: a start is tried again without sound, and for another file
  useEffect(() => {
    if (!video) return
    if (playing) {
      reloadFailed(video)
      video.play().catch((error: Error) => error.name === 'AbortError' || onRefused())
    } else video.pause()
    if (!isCurrent && video.currentTime) video.currentTime = 0
  }, [video, playing, isCurrent, muted, uri])

  const togglePlay = () => setPaused(playing)
  return (
    <>
      <video
        ref={setVideo}
        poster={post.videoThumbnail?.uri ?? undefined}
        preload="metadata"
        loop
        playsInline
        muted={muted}
        onClick={togglePlay}
        // Chromium up to 126 fires it for the poster too.
        onError={({ currentTarget }) => currentTarget.error && setMuted(true)}
        style={cover}
      />
      <PostVideoControls
        post={post}
        video={video}
        playing={playing}
        onToggle={togglePlay}
        onReload={onReload}
      />
    </>
  )
}
