import { page } from '#/components/page'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { ArtistMembershipTemplate } from './ArtistMembershipTemplate'
import { useArtistMembership } from './useArtistMembership'

const Screen = page(useArtistMembership, ArtistMembershipTemplate)

// The hook asks the questions, and they take their colours from where it stands.
export default function ArtistMembershipPage() {
  return (
    <ArtistThemeProvider>
      <Screen />
    </ArtistThemeProvider>
  )
}
