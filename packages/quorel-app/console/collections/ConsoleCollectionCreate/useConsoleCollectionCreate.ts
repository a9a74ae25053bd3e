import { useApolloClient } from '@apollo/client/react'
import { useRef } from 'react'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { useCharge } from '#/shell/data/useCharge'
import { ConsoleCollectionsDocument } from '../ConsoleCollections/ConsoleCollections.generated'
import { type CollectionValues, toCreateInput } from '../collectionForm/collectionValues'
import { CreateCollectionDocument } from './ConsoleCollectionCreate.generated'

const newestCollections = async (ask: Ask) =>
  itemsOf((await ask(ConsoleCollectionsDocument, {})).artistCollections)

export const useConsoleCollectionCreate = createPageHook(() => {
  const { t } = useTranslator('consoleCollectionCreate')
  const { showMessage } = useMessage()
  const client = useApolloClient()
  // After a lost answer, an older namesake must not pass for the new collection.
  const olderIds = useRef<string[]>(undefined)

  const { charge } = useCharge(CreateCollectionDocument, {
    keyed: false,
    recover: async ({ inputs }, ask) =>
      (await newestCollections(ask)).find(
        ({ id, title }) => title === inputs?.title && !olderIds.current?.includes(id),
      ),
    afterwards: () => showMessage(t('createdCollectionSuccessful')),
  })

  async function onSubmit(values: CollectionValues) {
    olderIds.current ??= (await newestCollections(askerOf(client, true))).map(({ id }) => id)
    return charge({ inputs: toCreateInput(values) })
  }

  return { state: {}, actions: { onSubmit } }
})
