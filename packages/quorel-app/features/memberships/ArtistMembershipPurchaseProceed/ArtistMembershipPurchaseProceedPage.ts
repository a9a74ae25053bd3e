import { page } from '#/components/page'
import { ArtistMembershipPurchaseProceedTemplate } from './ArtistMembershipPurchaseProceedTemplate'
import { useArtistMembershipPurchaseProceed } from './useArtistMembershipPurchaseProceed'

export default page(useArtistMembershipPurchaseProceed, ArtistMembershipPurchaseProceedTemplate)
