import { page } from '#/components/page'
import { GlobalArtistTemplate } from './GlobalArtistTemplate'
import { useGlobalArtist } from './useGlobalArtist'

export default page(useGlobalArtist, GlobalArtistTemplate)
