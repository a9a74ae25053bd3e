import Box from '@mui/material/Box'
import { styleMixins } from '#/components/layout/styleMixins'
import { StorageImage } from '#/components/media/StorageImage'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isTopImageFadeHidden } from '#/shell/config/tenantTraits'

const { appStorageUrl, appName } = runtimeConfig

const artwork = `center / cover url("${appStorageUrl}images/login/login_background.jpg")`
const sideFade = 'linear-gradient(to right, transparent, black 15%, black 85%, transparent)'

/** The tenant's artwork, as high as the buttons leave room. On a wide screen it glows to both sides. */
export const TopHeaderImage = () => (
  <Box
    sx={{
      position: 'relative',
      flex: 1,
      minHeight: 0,
      width: '100vw',
      ml: 'calc(50% - 50vw)',
      overflow: 'hidden',
      '&::before': {
        content: { sm: '""' },
        position: 'absolute',
        inset: -60,
        background: artwork,
        filter: 'blur(48px) brightness(0.5)',
      },
    }}
  >
    <Box
      sx={{
        position: 'relative',
        maxWidth: 600,
        height: 1,
        mx: 'auto',
        background: artwork,
        maskImage: { sm: sideFade },
      }}
    >
      <Box
        component="h1"
        sx={{ position: 'absolute', inset: 0, m: 0, display: 'grid', placeItems: 'center', minHeight: 0 }}
      >
        <Box
          component={StorageImage}
          src="images/login/login_foreground.png"
          alt={appName}
          sx={{ width: 0.8, maxWidth: 320, maxHeight: 0.9, objectFit: 'contain' }}
        />
      </Box>
    </Box>
    {!isTopImageFadeHidden() && (
      <>
        <Mask sx={{ top: 0, height: 36, transform: 'rotate(180deg)' }} />
        <Mask sx={{ bottom: 0, height: 88 }} />
      </>
    )}
  </Box>
)

// The artwork fades into the page.
const Mask = ({ sx }: { sx: object }) => (
  <Box
    aria-hidden
    sx={{ position: 'absolute', left: 0, right: 0, ...styleMixins.backgroundImageWithGradient(), ...sx }}
  />
)
