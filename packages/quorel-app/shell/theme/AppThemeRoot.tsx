import { CacheProvider } from '@emotion/react'
import CssBaseline from '@mui/material/CssBaseline'
import GlobalStyles from '@mui/material/GlobalStyles'
import type { Theme } from '@mui/material/styles'
import { ThemeProvider } from '@mui/system'
import type { ReactNode } from 'react'
import { currentPlatform } from '#/shell/device/platform'
import { appTheme } from './appTheme'
import { focusRing } from './focusRing'
import { styleCache } from './styleCache'

const phones = /Android|webOS|iPhone|iPad|iPod|BlackBerry|IEMobile|Opera Mini/i

export const isMobileUserAgent = () => phones.test(navigator.userAgent)

const noScrollbar = { width: 0, height: 0, display: 'none' }

// Icons are grey, but for those that show the state of the widget around them.
const iconHolders = [
  '.MuiAlert-icon',
  '.MuiBottomNavigationAction-root',
  '.MuiButton-icon',
  '.MuiCheckbox-root',
  '.MuiListItemIcon-root',
  '.MuiRadio-root',
  '.MuiRating-icon',
  '.MuiTab-root',
].join()

// Signs that something is being waited for go on. Any shorter, and nobody would hear of the end of a transition.
const lessMotion = {
  ':not([role=progressbar], [role=progressbar] *)': {
    '&, &::before, &::after': {
      animationDuration: '1ms !important',
      animationIterationCount: '1 !important',
      transitionDuration: '1ms !important',
    },
  },
}

const globalStyles = ({ palette }: Theme) => ({
  // Inherited, as the baseline has it, it would restyle all children of whatever moves, in every frame.
  '*, *::before, *::after': { boxSizing: 'border-box' as const },
  ':root': {
    '--sat': 'env(safe-area-inset-top)',
    backgroundColor: palette.background.default,
    // On `body` it hides nothing in Firefox.
    scrollbarWidth: 'none' as const,
    // For what scrolls within a page: a desktop's own are white.
    scrollbarColor: `${palette.grey[300]} transparent`,
  },
  body: {
    userSelect: isMobileUserAgent() ? ('none' as const) : undefined,
    // No Japanese line starts with a long vowel's dash or a small kana.
    lineBreak: 'strict' as const,
    overflowX: 'hidden' as const,
    overscrollBehaviorY: 'none',
    // Half a pixel more than the screen lets iOS scroll back to the top with a tap on the status bar.
    height: currentPlatform() === 'ios' ? 'calc(100vh + 0.5px)' : 'auto',
  },
  'input, textarea, [contenteditable]': { userSelect: 'text' as const },
  'html::-webkit-scrollbar, body::-webkit-scrollbar': noScrollbar,
  ...focusRing,
  '@media (prefers-reduced-motion: reduce)': lessMotion,
  ':where(.MuiButtonBase-root:active)': { opacity: 0.7 },
  // An empty one lies over its whole card.
  '.MuiButtonBase-root:empty:active': { backgroundColor: palette.action.selected },
  [iconHolders]: { '--icon-color': 'currentColor' },
  img: { userSelect: 'none' as const, pointerEvents: 'none' as const },
  // Where the buttons are only made invisible, the mouse's wheel still turns the number.
  'input[type=number]::-webkit-inner-spin-button': { display: 'none' },
  'input[type=number]': { appearance: 'textfield' as const },
})

export const AppThemeRoot = ({ children }: { children: ReactNode }) => (
  <CacheProvider value={styleCache}>
    <ThemeProvider theme={appTheme}>
      <CssBaseline />
      <GlobalStyles styles={globalStyles} />
      {children}
    </ThemeProvider>
  </CacheProvider>
)
