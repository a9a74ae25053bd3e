import { page } from '#/components/page'
import { SignUpArtistTemplate } from './SignUpArtistTemplate'
import { useSignUpArtist } from './useSignUpArtist'

export default page(useSignUpArtist, SignUpArtistTemplate)
