import { createContext, type ReactNode, use } from 'react'
import { BaseLayout, type BaseLayoutProps } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { ConsoleHeaderMenu, ConsoleViewAppButton } from './ConsoleHeaderMenu'
import { useConsoleArtistId } from './useConsoleArtistId'

interface Frame extends Pick<BaseLayoutProps, 'children' | 'margin' | 'sx' | 'hasConsoleFooter'> {
  /** In the header. */
  title?: ReactNode
  /** At the right of the header. */
  actions?: ReactNode
  bottomBar?: ReactNode
}

type ConsolePageProps = Frame & {
  /** What the page is about, behind the route's title in the window's. */
  subject?: string | null
  /** For a viewer that needs the whole screen. */
  headerHidden?: boolean
  /** For a page that asks before it is left: runs in place of going back. */
  onBack?: () => unknown
} & (
    | { menu: true; back?: never; backType?: never }
    /** Where the back button leads when there is no former page; `modal` draws it as a cross. */
    | { menu?: never; back: string; backType?: 'modal' }
  )

const BackContext = createContext<string | undefined>(undefined)

/** The `back` of the page around. */
export const useConsoleBack = () => use(BackContext)

/** The frame of every console page: one with the `menu`, or one with a way `back`. */
export function ConsolePage({
  menu,
  back,
  backType,
  onBack,
  title,
  subject,
  actions,
  bottomBar,
  headerHidden,
  children,
  ...layout
}: ConsolePageProps) {
  const artistId = useConsoleArtistId()
  const routeTitle = useRouteTitle()
  const header = menu
    ? { title, left: <ConsoleHeaderMenu />, right: actions ?? <ConsoleViewAppButton artistId={artistId} /> }
    : { title, back: true, defaultBackPage: back, onBack, type: backType, right: actions }
  return (
    <ArtistThemeProvider artistId={artistId}>
      <BaseLayout {...layout} header={headerHidden ? undefined : header} customNavigation={bottomBar}>
        <PageMeta title={[routeTitle, subject]} />
        <BackContext value={back}>{children}</BackContext>
      </BaseLayout>
    </ArtistThemeProvider>
  )
}

interface ConsoleModalPageProps extends Frame {
  open: boolean
  onClose: () => void
  /** `modal` draws the way back as a cross. */
  backType?: 'modal'
  busy?: boolean
}

/** A whole page over a `ConsolePage`, below its questions and menus. Its content exists only while open. */
export function ConsoleModalPage({
  open,
  onClose,
  backType,
  busy,
  title,
  actions,
  bottomBar,
  ...layout
}: ConsoleModalPageProps) {
  const header = { title, back: true, onBack: onClose, type: backType, right: actions }
  return (
    <FullScreenPageModal
      open={open}
      onClose={onClose}
      busy={busy}
      role="dialog"
      aria-label={typeof title === 'string' ? title : undefined}
      sx={{ zIndex: ({ zIndex }) => zIndex.modal - 1 }}
    >
      <BaseLayout {...layout} header={header} customNavigation={bottomBar} />
    </FullScreenPageModal>
  )
}
