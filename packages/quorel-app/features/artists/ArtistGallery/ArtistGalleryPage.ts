import { page } from '#/components/page'
import { ArtistGalleryTemplate } from './ArtistGalleryTemplate'
import { useArtistGallery } from './useArtistGallery'

export default page(useArtistGallery, ArtistGalleryTemplate)
