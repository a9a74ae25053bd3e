import Box, { type BoxProps } from '@mui/material/Box'
import Fade from '@mui/material/Fade'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import type { Ref } from 'react'
import { SectionBox } from '#/components/layout/boxes'
import { safeAreaInsets, styleMixins } from '#/components/layout/styleMixins'
import { useImageRatio } from './useLoadedImage'

interface HeaderImageSectionProps extends Omit<BoxProps, 'ref' | 'height'> {
  imageUri?: string | null
  /** Pixels on small and on wide screens, whatever the picture's proportions. */
  height?: { xs: number; sm: number }
  /** Height over width until the picture has loaded. */
  expectedRatio?: number
  hasSafeArea?: boolean
  /** Lets the lower edge of the picture melt into the page. */
  gradationMask?: boolean
  /** Background picture of the page, which the mask continues. */
  bgImage?: string | null
  ref?: Ref<HTMLDivElement>
}

const maxHeight = 768

// A picture that is nearly as high as its room is cut to it: the page below stays where it is.
const roomFor = (ratio: number | undefined, expected: number) =>
  ratio && Math.abs(ratio / expected - 1) > 0.1 ? ratio : expected

const cover = (uri?: string | null) =>
  uri ? `center / cover no-repeat url(${JSON.stringify(uri)})` : undefined

// The mask is a screen high, or as the section on a low one, and starts with it, so it counts from its own bottom.
const mask = (pictureHeight: string) => {
  const edge = `max(0px, 100vh - min(${pictureHeight}, ${maxHeight}px))`
  return `linear-gradient(to top, #000 calc(${edge} + 24px), transparent calc(${edge} + 140px))`
}

/** The picture at the top of a detail page, as high as its proportions ask, with the content over it. */
export function HeaderImageSection({
  imageUri,
  height,
  expectedRatio = 1,
  hasSafeArea,
  gradationMask,
  bgImage,
  children,
  sx,
  ref,
  ...props
}: HeaderImageSectionProps) {
  const { ratio, knownRatio } = useImageRatio(imageUri)
  const room = roomFor(knownRatio, expectedRatio)
  const pictureRatio = ratio && room
  return (
    <SectionBox
      {...props}
      sx={layerSx(
        {
          position: 'relative',
          isolation: 'isolate',
          overflow: 'hidden',
          display: 'flex',
          flexDirection: 'column',
          boxSizing: 'border-box',
          maxHeight,
          ...(height ? { height } : styleMixins.bgImageHeight(room)),
          pt: hasSafeArea ? safeAreaInsets.safeAreaTop : 0,
        },
        sx,
      )}
    >
      {imageUri && (
        <Fade in={!!ratio} appear={false}>
          <Box
            ref={gradationMask ? undefined : ref}
            style={{ background: cover(imageUri) }}
            sx={{ position: 'absolute', inset: 0, zIndex: -2 }}
          />
        </Fade>
      )}
      {gradationMask && (
        <Box
          ref={ref}
          sx={{
            position: 'absolute',
            top: 0,
            insetInline: 0,
            height: 'max(100vh, 100%)',
            zIndex: -1,
            pointerEvents: 'none',
            bgcolor: 'background.default',
            backgroundImage: bgImage ? `url(${JSON.stringify(bgImage)})` : undefined,
            backgroundPosition: 'center',
            backgroundSize: 'cover',
            maskImage: {
              xs: mask(height ? `${height.xs}px` : `${pictureRatio * 100}vw`),
              sm: mask(`${height?.sm ?? pictureRatio * 600}px`),
            },
          }}
        />
      )}
      {children}
    </SectionBox>
  )
}
