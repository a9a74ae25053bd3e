import { useMutation, useQuery } from '@apollo/client/react'
import { canonicalStringify } from '@apollo/client/utilities'
import { useRef } from 'react'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type ItemFormValues, itemToEditFormValues, type StoredItem } from '../itemForm/itemFormValues'
import { toUpdateItemInput } from '../itemForm/itemInputs'
import { ArtistUpdateItemDocument, ConsoleItemEditDocument } from './ConsoleItemEdit.generated'

export const useConsoleItemEdit = createPageHook(() => {
  const { t } = useTranslator('consoleItemEdit')
  const { showMessage } = useMessage()
  const { itemId = '' } = useRouteNavigation().router.query
  const item = useLoaded(useQuery(ConsoleItemEditDocument, { variables: { itemId } }), (data) => data.item)
  const [update] = useMutation(ArtistUpdateItemDocument)
  // A save whose answer was lost may have happened: going back to the stored values is then a change.
  const hasSent = useRef(false)

  async function onSubmit(values: ItemFormValues, stored: StoredItem) {
    const inputs = toUpdateItemInput(values, stored)
    const unchanged = toUpdateItemInput(itemToEditFormValues(stored), stored)
    if (!hasSent.current && canonicalStringify(inputs) === canonicalStringify(unchanged)) return
    hasSent.current = true
    await update({ variables: { artistUpdateItemId: itemId, inputs } })
    showMessage(t('editItemSuccessful'))
  }

  return { state: { itemId, item }, actions: { onSubmit } }
})
