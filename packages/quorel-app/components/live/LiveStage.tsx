import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import GlobalStyles from '@mui/material/GlobalStyles'
import Stack from '@mui/material/Stack'
import type { ReactNode } from 'react'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { liveVideoElementId } from './liveVideoClient'

const fill = { position: 'absolute', inset: 0 } as const

/** Keeps white on the picture readable. */
export const shades = {
  top: {
    pt: `calc(${safeAreaInsets.safeAreaTop} + 12px)`,
    background: 'linear-gradient(rgba(0, 0, 0, 0.4), transparent)',
  },
  bottom: { background: 'linear-gradient(transparent, rgba(0, 0, 0, 0.4))' },
}

const stillPage = <GlobalStyles styles={{ 'html body': { overflow: 'hidden' } }} />

/** The black screen on which the layers of a live screen lie. */
export const LiveStage = ({ title, children }: { title: string; children: ReactNode }) => (
  <BaseLayout safeArea={{ pt: 0, pb: 0 }}>
    <PageMeta title={title} />
    {stillPage}
    <Box sx={{ position: 'fixed', inset: 0, height: '100dvh', overflow: 'hidden', bgcolor: 'black' }}>
      {children}
    </Box>
  </BaseLayout>
)

export const LiveVideo = () => <Box id={liveVideoElementId} sx={fill} />

/** Stands for the picture while there is none; `children` hang under the avatar. */
export const LiveBackdrop = ({ avatar, children }: { avatar?: string | null; children?: ReactNode }) => (
  <Box sx={{ ...fill, bgcolor: 'black' }}>
    <Stack
      sx={{
        ...fill,
        top: 'max(72px, 50% - 213px)',
        alignItems: 'center',
        gap: 4,
        px: 5,
        textAlign: 'center',
      }}
    >
      <Avatar src={avatar ?? undefined} alt="" sx={{ width: 158, height: 158, bgcolor: '#222' }}>
        {' '}
      </Avatar>
      {children}
    </Stack>
  </Box>
)

/** Holds one child at the top and one at the bottom. */
export const LiveColumn = ({ children }: { children: ReactNode }) => (
  <Stack sx={{ position: 'relative', height: 1, maxWidth: 600, mx: 'auto', justifyContent: 'space-between' }}>
    {children}
  </Stack>
)
