import { useQuery } from '@apollo/client/react'
import { useArtistId, useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { GalleryCategoryDocument } from './ArtistGallery.generated'

export const useArtistGallery = createPageHook(() => {
  const { router } = useRouteNavigation()
  const artistId = useArtistId()
  const query = useQuery(GalleryCategoryDocument, { variables: { artistId } })
  const categories = query.data?.artist?.postCategory?.categories
  const selected = Math.max(0, categories?.findIndex(({ id }) => id === router.query.tab) ?? 0)

  return {
    state: { tab: useArtistTab(query.data), page: useLoaded(query), categories, selected },
    actions: {
      onSelect: (index: number) =>
        router.follow(generatePath(routes.ArtistGalleryTabs, { artistId, tab: categories?.[index]?.id })),
    },
  }
})
