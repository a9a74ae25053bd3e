import { useMutation, useQuery } from '@apollo/client/react'
import { canonicalStringify } from '@apollo/client/utilities'
import { useRef } from 'react'
import { get, type UseFormReturn } from 'react-hook-form'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import {
  type ItemFormValues,
  itemToEditFormValues,
  type StoredItem,
  takenOf,
} from '../itemForm/itemFormValues'
import { toUpdateItemInput } from '../itemForm/itemInputs'
import { ArtistUpdateItemDocument, ConsoleItemEditDocument } from './ConsoleItemEdit.generated'

const days = ['metadata.ticket.isThroughTicket', 'metadata.ticket.throughTicket'] as const

export const useConsoleItemEdit = createPageHook(() => {
  const { t } = useTranslator('consoleItemEdit')
  const { showMessage, showError } = useMessage()
  const { itemId = '' } = useRouteNavigation().router.query
  const item = useLoaded(useQuery(ConsoleItemEditDocument, { variables: { itemId } }), (data) => data.item)
  const [update] = useMutation(ArtistUpdateItemDocument)
  // A save whose answer was lost may have happened: going back to the stored values is then a change.
  const hasSent = useRef(false)

  /** The form may be older than the first sale: whoever has bought the ticket keeps its days. */
  function hasChangedSoldDays(form: UseFormReturn<ItemFormValues>, before: ItemFormValues) {
    const changed = days.filter(
      (name) => canonicalStringify(get(form.getValues(), name)) !== canonicalStringify(get(before, name)),
    )
    for (const name of changed) form.setValue(name, get(before, name))
    return changed.length > 0
  }

  async function onSubmit(values: ItemFormValues, stored: StoredItem, form: UseFormReturn<ItemFormValues>) {
    const before = itemToEditFormValues(stored)
    if (takenOf(stored) > 0 && hasChangedSoldDays(form, before)) {
      showError(t('soldDays'))
      return false
    }
    const inputs = toUpdateItemInput(values, stored)
    const unchanged = toUpdateItemInput(before, stored)
    if (!hasSent.current && canonicalStringify(inputs) === canonicalStringify(unchanged)) return
    hasSent.current = true
    await update({ variables: { artistUpdateItemId: itemId, inputs } })
    showMessage(t('editItemSuccessful'))
  }

  return { state: { itemId, item }, actions: { onSubmit } }
})
