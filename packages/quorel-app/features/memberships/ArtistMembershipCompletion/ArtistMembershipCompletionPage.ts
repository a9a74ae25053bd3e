import { page } from '#/components/page'
import { ArtistMembershipCompletionTemplate } from './ArtistMembershipCompletionTemplate'
import { useArtistMembershipCompletion } from './useArtistMembershipCompletion'

export default page(useArtistMembershipCompletion, ArtistMembershipCompletionTemplate)
