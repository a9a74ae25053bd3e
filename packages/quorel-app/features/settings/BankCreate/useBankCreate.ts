import { useMutation, useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useLoaded } from '#/shell/data/useLoaded'
import { BankCreateDocument, RegisterUserBankDocument } from './BankCreate.generated'
import type { BankValues } from './bankForm'

export const useBankCreate = createPageHook(() => {
  const { t } = useTranslator('bankCreate')
  const { showMessage } = useMessage()
  const query = useQuery(BankCreateDocument)
  const record = useLoaded(query)
  const [register] = useMutation(RegisterUserBankDocument)

  async function onSubmit(inputs: BankValues) {
    await register({ variables: { inputs } })
    // The account is registered, whether or not it can be read back.
    await query.refetch().catch(() => undefined)
    showMessage(t('success'))
  }

  return { state: { record, bank: record.data?.user?.bank }, actions: { onSubmit } }
})
