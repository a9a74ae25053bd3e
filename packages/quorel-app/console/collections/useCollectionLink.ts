import { usePublicLink } from '#/console/shared/usePublicLink'
import { generatePath, routes } from '#/shell/navigation/routes'

/** The menu entries that open and copy a collection's public page. */
export function useCollectionLink(collectionId: string) {
  const [copy, open] = usePublicLink(generatePath(routes.CollectionDetail, { collectionId }), {
    outside: true,
  })
  return [open, copy]
}
