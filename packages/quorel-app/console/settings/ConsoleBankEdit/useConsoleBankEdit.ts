import { useMutation, useQuery } from '@apollo/client/react'
import type { UseFormReturn } from 'react-hook-form'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useLoaded } from '#/shell/data/useLoaded'
import type { BankAccountValues } from './BankAccountForm'
import { ConsoleBankEditDocument, UpdateBankDocument } from './ConsoleBankEdit.generated'

export const useConsoleBankEdit = createPageHook(() => {
  const { t } = useTranslator('consoleBankEdit')
  const { showMessage } = useMessage()
  const record = useLoaded(useQuery(ConsoleBankEditDocument))
  const [updateBank] = useMutation(UpdateBankDocument)

  async function onSubmit(inputs: BankAccountValues, form: UseFormReturn<BankAccountValues>) {
    await updateBank({ variables: { inputs } })
    form.reset()
    showMessage(t('registerSuccess'))
  }

  return { state: { record, bank: record.data?.artist?.bank }, actions: { onSubmit } }
})
