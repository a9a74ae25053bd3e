import { page } from '#/components/page'
import { ArtistMembershipTemplate } from './ArtistMembershipTemplate'
import { useArtistMembership } from './useArtistMembership'

export default page(useArtistMembership, ArtistMembershipTemplate)
