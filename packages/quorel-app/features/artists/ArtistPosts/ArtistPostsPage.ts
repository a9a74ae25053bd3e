import { page } from '#/components/page'
import { ArtistPostsTemplate } from './ArtistPostsTemplate'
import { useArtistPosts } from './useArtistPosts'

export default page(useArtistPosts, ArtistPostsTemplate)
