import { BaseLayout, type BaseLayoutProps } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'

/** The frame of the pages below a store's tab: the artist's colours, the route's title and the way back. */
export function StorePage({ artistId, header, children, ...layout }: BaseLayoutProps & { artistId: string }) {
  const title = useRouteTitle()
  return (
    <ArtistThemeProvider artistId={artistId}>
      <BaseLayout margin header={{ back: true, ...header }} {...layout}>
        <PageMeta title={title} />
        {children}
      </BaseLayout>
    </ArtistThemeProvider>
  )
}
