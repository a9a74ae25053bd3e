import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useDownloadCsv } from '#/components/files/downloads'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useOneAtATime } from '#/shell/data/useOneAtATime'

/**
 * Asks for a fresh export and saves it. `exportCsv(variables)` is true once the file is saved, and shows every
 * failure itself: `missing` when the answer holds no address.
 */
export function useCsvExport<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  pickUrl: (data: NoInfer<Data>) => string | null | undefined,
  {
    success,
    missing,
  }: { success?: string; missing?: string | ((variables?: NoInfer<Variables>) => string) } = {},
) {
  const client = useApolloClient()
  const { t } = useTranslator()
  const { showMessage, showError } = useMessage()
  const { downloadCsv } = useDownloadCsv()
  const { run, busy } = useOneAtATime()

  async function save(variables?: Variables) {
    try {
      const { data } = await client.query<Data, OperationVariables>({
        query,
        variables,
        fetchPolicy: 'no-cache',
      })
      const address = data && pickUrl(data as Data)
      if (!address)
        showError(typeof missing === 'function' ? missing(variables) : (missing ?? t('fileNotSaved')))
      else {
        await downloadCsv(address)
        if (success) showMessage(success)
      }
      return !!address
    } catch (error) {
      showError(error)
      return false
    }
  }

  const exportCsv = async (variables?: Variables) => !!(await run(() => save(variables)))
  return { exportCsv, busy }
}
