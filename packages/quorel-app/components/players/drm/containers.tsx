import Box from '@mui/material/Box'
import CircularProgress from '@mui/material/CircularProgress'
import { Fade } from 'quorel-ui'
import type { Ref } from 'react'

type HostProps = { ref: Ref<HTMLElement> }

const host = {
  userSelect: 'none',
  '& video': { display: 'block', width: 1, height: 1, pointerEvents: 'none' },
} as const

const looks = {
  // Some browsers stop an element that is hidden outright.
  audio: { position: 'absolute', width: '1px', height: '1px', opacity: 0.01, bgcolor: 'background.default' },
  video: { width: 1, height: 1 },
} as const

/** Holds a protected sound out of sight, or a film as large as its parent. */
export const DrmPlayerContainer = ({ ref, type = 'audio' }: HostProps & { type?: keyof typeof looks }) => (
  <Box ref={ref} sx={{ ...host, ...looks[type] }} />
)

type PageProps = HostProps & { playable: boolean; isWaiting?: boolean; isMagazine?: boolean }

/** Holds a protected picture or page in the middle of the screen. */
export function DrmPagePlayerContainer({ ref, playable, isWaiting, isMagazine }: PageProps) {
  const height = isMagazine ? 'calc(100dvh - 48px)' : '100dvh'
  return (
    <Fade in sx={{ display: 'grid', placeItems: 'center', width: 1, height, '& > *': { gridArea: '1 / 1' } }}>
      <Box
        ref={ref}
        sx={{
          ...host,
          width: 1,
          visibility: playable ? 'inherit' : 'hidden',
          '&& video': { maxHeight: height },
        }}
      />
      {isWaiting && <CircularProgress aria-label="loading" />}
    </Fade>
  )
}
