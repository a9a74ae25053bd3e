import type { SystemStyleObject, Theme } from '@mui/system'
import { runtimeConfig } from '#/shell/config/runtimeConfig'

type Style = SystemStyleObject<Theme>

export const safeAreaInsets = {
  safeAreaTop: 'env(safe-area-inset-top, 0px)',
  safeAreaBottom: 'env(safe-area-inset-bottom, 0px)',
  negativeSafeAreaTop: 'calc(env(safe-area-inset-top, 0px) * -1)',
}

/** Of a page that fills the screen under its header. */
export const heightBelowHeader = `calc(100dvh - 56px - ${safeAreaInsets.safeAreaTop})`

const hideScrollbar = {
  scrollbarWidth: 'none',
  '&::-webkit-scrollbar': { width: 0, height: 0, display: 'none' },
} as const

/** Pieces of style that many screens lay into their `sx`. */
export const styleMixins = {
  backgroundImageWithGradient(url?: string | null, stop = 0, color?: string) {
    const { dark } = runtimeConfig.theme
    const clear = dark ? 'rgba(0,0,0,0)' : 'rgba(255,255,255,0)'
    const end = color ?? (dark ? '#121212' : '#ffffff')
    return {
      backgroundImage: `linear-gradient(to bottom, ${clear} ${stop}%, ${end} 100%), url(${JSON.stringify(url ?? '')})`,
      backgroundRepeat: 'no-repeat',
      backgroundPosition: 'center',
      backgroundSize: 'cover',
    } as const
  },
  lineCamp: (lines: number) =>
    lines === 1
      ? ({ overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' } as const)
      : ({
          display: '-webkit-box',
          WebkitBoxOrient: 'vertical',
          WebkitLineClamp: lines,
          overflow: 'hidden',
          textOverflow: 'ellipsis',
          whiteSpace: 'normal',
        } as const),
  extraExtraSmallMedia: (style: Style) => ({ '@media (max-width: 375px)': style }),
  bgImageHeight: (ratio = 1) => ({ height: { xs: `calc(100vw * ${ratio})`, sm: `${600 * ratio}px` } }),
  hideScrollbar,
}
