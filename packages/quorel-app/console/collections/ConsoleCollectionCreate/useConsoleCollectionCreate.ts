import { createPageHook } from '#/components/page'
import { useCreation } from '#/console/shared/useCreation'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { ConsoleCollectionsDocument } from '../ConsoleCollections/ConsoleCollections.generated'
import { type CollectionValues, toCreateInput } from '../collectionForm/collectionValues'
import { CreateCollectionDocument } from './ConsoleCollectionCreate.generated'

export const useConsoleCollectionCreate = createPageHook(() => {
  const { t } = useTranslator('consoleCollectionCreate')
  const { showMessage } = useMessage()
  const create = useCreation(CreateCollectionDocument, {
    newest: async (ask) => itemsOf((await ask(ConsoleCollectionsDocument, {})).artistCollections),
    matches: ({ title }, { inputs }) => title === inputs?.title,
    afterwards: () => showMessage(t('createdCollectionSuccessful')),
  })
  const onSubmit = (values: CollectionValues) => create({ inputs: toCreateInput(values) })

  return { state: {}, actions: { onSubmit } }
})
