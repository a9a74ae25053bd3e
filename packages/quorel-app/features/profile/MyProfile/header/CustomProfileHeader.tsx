import Box from '@mui/material/Box'
import Fade from '@mui/material/Fade'
import Stack from '@mui/material/Stack'
import { Image } from 'quorel-ui'
import { Suspense } from 'react'
import type { UserConnectionFragment } from '#/api/fragments/users.generated'
import { SectionBox } from '#/components/layout/boxes'
import { safeAreaInsets, styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { useImageRatio, useLoadedImage } from '#/components/media/useLoadedImage'
import { onDemand } from '#/components/page'
import { isProtectedResource } from '#/components/players/resources'
import { CustomProfileMenu } from './CustomProfileMenu'

const ProfileWallpaperVideo = onDemand(async () => ({
  default: (await import('./ProfileWallpaperVideo')).ProfileWallpaperVideo,
}))
const ProfileSoundControl = onDemand(async () => ({
  default: (await import('./ProfileSoundControl')).ProfileSoundControl,
}))

type CustomProfile = Partial<NonNullable<UserConnectionFragment['customProfile']>>

/** The chosen wallpaper, as high as its proportions ask, with the avatar standing on it. */
export function CustomProfileHeader({ avatarItem, wallpaperItem }: CustomProfile) {
  const { avatarResource, voiceResource } = avatarItem?.avatarResources ?? {}
  const { wallpaperResource: wallpaper, audioResource } = wallpaperItem?.wallpaperResources ?? {}
  const isProtected = isProtectedResource(wallpaper)
  // The picture of a protected film only tells its proportions.
  const picture = isProtected ? wallpaper?.uri : wallpaper?.mediumUri
  const { ratio, knownRatio } = useImageRatio(picture)

  return (
    <SectionBox sx={{ position: 'relative', overflow: 'hidden', ...styleMixins.bgImageHeight(knownRatio) }}>
      <Fade in={!!ratio} appear={false}>
        <Box sx={{ position: 'absolute', inset: 0 }}>
          {!!ratio && wallpaper && (
            <Suspense>
              {isProtected ? (
                <ProfileWallpaperVideo resource={wallpaper} />
              ) : (
                <CoverPicture src={picture} first />
              )}
            </Suspense>
          )}
        </Box>
      </Fade>
      {avatarResource?.mediumUri && <StandingAvatar src={avatarResource.mediumUri} />}
      <Stack
        spacing={3}
        sx={{ position: 'absolute', top: `calc(12px + ${safeAreaInsets.safeAreaTop})`, right: 12 }}
      >
        <CustomProfileMenu />
        <Suspense>
          {(audioResource || voiceResource) && <ProfileSoundControl {...{ audioResource, voiceResource }} />}
        </Suspense>
      </Stack>
    </SectionBox>
  )
}

const StandingAvatar = ({ src }: { src: string }) => (
  <Fade in={!!useLoadedImage(src)} appear={false}>
    <Box sx={{ position: 'absolute', bottom: 0, insetInline: 0, display: 'grid', justifyContent: 'center' }}>
      <Image id="avatar-img" src={src} alt="" width={232} />
    </Box>
  </Fade>
)
