import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import { type ComponentProps, type ComponentType, memo, type ReactNode } from 'react'
import { useIsConsolePage } from '#/shell/navigation/useRouteNavigation'
import { useArtistTheme } from '#/shell/theme/ArtistThemeProvider'
import { ArtistBottomNavigation, GlobalBottomNavigation, tabBarHeight } from './BottomTabs'
import { ConsoleFooter } from './ConsoleFooter'
import { KeptBar } from './keptBar'
import { headerHeight, PageHeader, type PageHeaderProps } from './PageHeader'
import { consoleSafeAreaConfig, useSafeAreaViewConfig } from './safeArea'
import { safeAreaInsets, styleMixins } from './styleMixins'

// The bottom bars that several pages share, by type.
const navigations = { global: memo(GlobalBottomNavigation), artist: memo(ArtistBottomNavigation) }

type Navigation = {
  [Type in keyof typeof navigations]: { type: Type; props?: ComponentProps<(typeof navigations)[Type]> }
}[keyof typeof navigations]

export type BaseLayoutProps = {
  children: ReactNode
  header?: PageHeaderProps
  /** Space left and right of the content: 20 px, or so many spacing steps. */
  margin?: true | number
  sx?: SxProps<Theme>
  showScrollBar?: boolean
  navigation?: Navigation
  /** A page's own bottom bar. */
  customNavigation?: ReactNode
  customNavigationSx?: SxProps<Theme>
  /** Pixels in place of the phone's insets; pages with a picture up to the edge pass 0. */
  safeArea?: { pt?: number; pb?: number }
  black?: boolean
  hasConsoleFooter?: boolean
}

const layers = (...styles: (SxProps<Theme> | undefined)[]) => styles.flat() as SxProps<Theme>

const column = { width: 1, maxWidth: 600, mx: 'auto' }
const barAboveInset = { bgcolor: 'grey.50', pb: safeAreaInsets.safeAreaBottom }

const inset = (pixels: number | undefined, fallback: string) =>
  pixels === undefined ? fallback : `${pixels}px`

/** The frame of every page: header, a column of at most 600 px, and one bar at the foot of the screen. */
export function BaseLayout({
  children,
  header,
  margin = 0,
  sx,
  showScrollBar,
  navigation,
  customNavigation,
  customNavigationSx,
  safeArea = {},
  black,
  hasConsoleFooter,
}: BaseLayoutProps) {
  const { bgImage, scoped } = useArtistTheme()
  const isConsole = useIsConsolePage()
  useSafeAreaViewConfig((previous) => (isConsole ? { ...previous, ...consoleSafeAreaConfig } : previous))
  const Navigation = navigation && (navigations[navigation.type] as ComponentType<object>)
  const hasBar = navigation || customNavigation || hasConsoleFooter
  const background = black ? '#222' : 'background.default'

  return (
    <Box
      className="BaseLayout"
      sx={layers(
        {
          position: 'relative',
          display: 'flex',
          flexDirection: 'column',
          minHeight: '100dvh',
          pt: inset(safeArea.pt, safeAreaInsets.safeAreaTop),
          pb: hasBar ? 0 : inset(safeArea.pb, safeAreaInsets.safeAreaBottom),
          overflowX: 'clip',
          // The body's is that of the dark theme, whatever the page's colours.
          color: black ? undefined : 'text.primary',
          bgcolor: background,
          // Keeps the background picture in front of this colour, which shows beside it.
          isolation: 'isolate',
        },
        sx,
      )}
    >
      {scoped && bgImage && (
        <Box
          className="BgImage"
          aria-hidden
          sx={{
            ...column,
            position: 'fixed',
            inset: 0,
            zIndex: -1,
            pointerEvents: 'none',
            background: `center / cover url(${JSON.stringify(bgImage)})`,
          }}
        />
      )}
      {header && (
        <PageHeader
          {...header}
          {...(isConsole && { color: 'white', bgcolor: 'primary.main' })}
          position="fixed"
        />
      )}
      <Box
        className="BaseLayoutContent"
        component="main"
        sx={{
          ...column,
          flex: 1,
          outline: 'none',
          pt: header && `${headerHeight}px`,
          px: margin === true ? 5 : margin,
          bgcolor: black ? background : 'transparent',
          ...(!showScrollBar && styleMixins.hideScrollbar),
        }}
      >
        {children}
      </Box>
      {Navigation && (
        <Bar className="bottomNavigation" sx={barAboveInset}>
          <KeptBar height={tabBarHeight}>
            <Navigation {...navigation.props} />
          </KeptBar>
        </Bar>
      )}
      {customNavigation && (
        <Bar className="customBottomNavigation" sx={layers(barAboveInset, customNavigationSx)}>
          {customNavigation}
        </Bar>
      )}
      {hasConsoleFooter && (
        <Bar className="consoleFooter" sx={{ bgcolor: 'background.default' }}>
          <ConsoleFooter />
        </Bar>
      )}
    </Box>
  )
}

// On paper it would lie over the text of the first page.
const barPlace = {
  position: 'sticky',
  bottom: 0,
  zIndex: 10,
  '@media print': { position: 'static' },
  // It is always on screen: room around its focused button would scroll the page.
  '& :focus-visible': { scrollMarginBlock: 0 },
} as const

const Bar = ({ className, sx, children }: { className: string; sx: SxProps<Theme>; children: ReactNode }) => (
  <Box className={className} sx={layers({ ...column, ...barPlace }, sx)}>
    {children}
  </Box>
)
