import { ArtistRemoveItemDocument } from '#/api/operations/console-items.generated'
import { useDelete } from '#/console/shared/useDelete'
import { useTranslator } from '#/i18n/useTranslator'
import { ConsoleItemExistsDocument } from './useDeleteItem.generated'

/** The item's own page names its way `back`. */
export function useDeleteItem(back?: string) {
  const { t } = useTranslator('consoleItems')
  const remove = useDelete(ArtistRemoveItemDocument, {
    question: { title: t('deleteItemModalTitle'), content: t('deleteItemModalDesc'), okText: t('delete') },
    success: t('deletedItem'),
    record: ({ id }) => ({ __typename: 'Item', id }),
    exists: async ({ id }, ask) => (await ask(ConsoleItemExistsDocument, { id })).item,
    back,
  })
  return (id: string) => remove({ id })
}
