import Box from '@mui/material/Box'
import Fade from '@mui/material/Fade'
import { headerHeight, PageHeader } from '#/components/layout/PageHeader'
import { buttonsAlone } from '#/components/layout/PictureHeader'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { useLoadedImage } from '#/components/media/useLoadedImage'
import type { Profile } from './useUserProfile'

const stage = { position: 'relative', height: 400, mb: 5, overflow: 'hidden', bgcolor: 'grey.50' } as const

/** The way back, over the stage of a fan who has dressed their profile. */
export function UserProfileCustomHeader({ customProfile }: Pick<Profile['user'], 'customProfile'>) {
  const wallpaper = customProfile?.wallpaperItem?.wallpaperResources?.wallpaperResource?.mediumUri
  const avatar = customProfile?.avatarItem?.avatarResources?.avatarResource?.smallUri
  return (
    <>
      <PageHeader back bgcolor="transparent" sx={buttonsAlone} />
      <Box sx={customProfile ? stage : { height: `calc(${headerHeight}px + ${safeAreaInsets.safeAreaTop})` }}>
        {wallpaper && <StagePicture src={wallpaper} top={0} fit="cover" />}
        {avatar && <StagePicture src={avatar} top={headerHeight} fit="contain" />}
      </Box>
    </>
  )
}

const StagePicture = ({ src, top, fit }: { src: string; top: number; fit: 'cover' | 'contain' }) => (
  <Fade in={!!useLoadedImage(src)} appear={false}>
    <Box
      sx={{
        position: 'absolute',
        inset: `${top}px 0 0`,
        '& img': { objectFit: fit, objectPosition: fit === 'cover' ? 'center' : 'bottom' },
      }}
    >
      <CoverPicture src={src} first />
    </Box>
  </Fade>
)
