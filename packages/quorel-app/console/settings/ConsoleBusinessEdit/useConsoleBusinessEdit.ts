import { useMutation, useQuery } from '@apollo/client/react'
import type { UseFormReturn } from 'react-hook-form'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useLoaded } from '#/shell/data/useLoaded'
import { emptyBusiness } from '#/shell/device/preferences'
import { type BusinessValues, toBusinessInput } from './businessValues'
import { BusinessEditDocument, ConsoleBusinessEditDocument } from './ConsoleBusinessEdit.generated'
import { keepDraft } from './useBusinessDraft'

export const useConsoleBusinessEdit = createPageHook(() => {
  const { t } = useTranslator('consoleBusinessEdit')
  const { showMessage } = useMessage()
  const record = useLoaded(useQuery(ConsoleBusinessEditDocument))
  const [updateBusiness] = useMutation(BusinessEditDocument)

  async function onSubmit(values: BusinessValues, form: UseFormReturn<BusinessValues>) {
    await updateBusiness({ variables: { updateBusinessInputs: toBusinessInput(values) } })
    form.reset()
    // A form that was left meanwhile no longer empties its draft.
    void keepDraft(emptyBusiness)
    showMessage(t('registerSuccess'))
  }

  return { state: { record, business: record.data?.artist?.business }, actions: { onSubmit } }
})
