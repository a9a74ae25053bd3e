import { BaseLayout, type BaseLayoutProps } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'

type Props = BaseLayoutProps & { artistId: string; artistName?: string | null }

/** The frame of the pages of one artist's membership. */
export function MembershipPage({ artistId, artistName, children, ...layout }: Props) {
  return (
    <ArtistThemeProvider artistId={artistId}>
      <BaseLayout {...layout}>
        <PageMeta title={[useRouteTitle(), artistName]} />
        {children}
      </BaseLayout>
    </ArtistThemeProvider>
  )
}
