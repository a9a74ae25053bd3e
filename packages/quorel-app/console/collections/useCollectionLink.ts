import { usePublicLink } from '#/console/shared/usePublicLink'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

/** The menu entries that open and copy a collection's public page. */
export function useCollectionLink(
  collectionId: string,
  namespace: 'consoleCollections' | 'consoleCollectionDetail',
) {
  const { t } = useTranslator(namespace)
  const [copy, open] = usePublicLink(generatePath(routes.CollectionDetail, { collectionId }), {
    texts: { copy: t('copyURLLabel'), copied: t('copyURLSuccess'), open: t('openStoreLabel') },
    outside: true,
  })
  return [open, copy]
}
