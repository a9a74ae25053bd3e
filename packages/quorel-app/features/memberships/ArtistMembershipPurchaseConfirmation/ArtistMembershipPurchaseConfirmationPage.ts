import { page } from '#/components/page'
import { ArtistMembershipPurchaseConfirmationTemplate } from './ArtistMembershipPurchaseConfirmationTemplate'
import { useArtistMembershipPurchaseConfirmation } from './useArtistMembershipPurchaseConfirmation'

export default page(useArtistMembershipPurchaseConfirmation, ArtistMembershipPurchaseConfirmationTemplate)
