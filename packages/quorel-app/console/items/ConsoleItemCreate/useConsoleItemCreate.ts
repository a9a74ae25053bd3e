import { ConsoleItemsDocument } from '#/api/operations/console-items.generated'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useCreation } from '#/console/shared/useCreation'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type ItemFormValues, isCreatable } from '../itemForm/itemFormValues'
import { toCreateItemInput } from '../itemForm/itemInputs'
import { CreateAcceptedItemDocument } from './ConsoleItemCreate.generated'

export const useConsoleItemCreate = createPageHook(() => {
  const { t } = useTranslator('consoleItemCreate')
  const { showMessage } = useMessage()
  const { resourceType } = useRouteNavigation().router.query
  const artistId = useConsoleArtistId()
  const create = useCreation(CreateAcceptedItemDocument, {
    newest: async (ask) => itemsOf((await ask(ConsoleItemsDocument, {})).artistItems),
    matches: ({ title }, { inputs }) => title === inputs?.title,
    afterwards: () => showMessage(t('createdItemSuccessful')),
  })
  const onSubmit = (values: ItemFormValues) => create({ inputs: toCreateItemInput(values, artistId) })

  return {
    state: { resourceType: isCreatable(resourceType) ? resourceType : undefined },
    actions: { onSubmit },
  }
})
