import { page } from '#/components/page'
import { ArtistMembershipPaymentEditTemplate } from './ArtistMembershipPaymentEditTemplate'
import { useArtistMembershipPaymentEdit } from './useArtistMembershipPaymentEdit'

export default page(useArtistMembershipPaymentEdit, ArtistMembershipPaymentEditTemplate)
