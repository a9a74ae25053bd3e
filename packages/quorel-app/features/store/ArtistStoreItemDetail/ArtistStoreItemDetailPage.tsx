import { page } from '#/components/page'
import { useCurrentPathname } from '#/shell/navigation/useRouteNavigation'
import { ArtistStoreItemDetailTemplate } from './ArtistStoreItemDetailTemplate'
import { useArtistStoreItemDetail } from './useArtistStoreItemDetail'

const ItemPage = page(useArtistStoreItemDetail, ArtistStoreItemDetailTemplate)

/** Another item starts without the choices that were made for this one. */
export default function ArtistStoreItemDetailPage() {
  return <ItemPage key={useCurrentPathname()} />
}
