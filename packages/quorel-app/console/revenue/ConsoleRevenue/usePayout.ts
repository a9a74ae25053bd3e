import { useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { useConfirm } from '#/components/overlays/confirm'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import {
  ConsoleRevenueDocument,
  type ConsoleRevenueQuery,
  OpenPayoutDocument,
} from './ConsoleRevenue.generated'

/** The newest transaction holds the present balances. */
export const balancesOf = (data?: ConsoleRevenueQuery) => itemsOf(data?.transactions).at(0)

const inPayout = (data?: ConsoleRevenueQuery) => balancesOf(data)?.balanceInPayout ?? 0

/** The revenue's figures, and the application that changes them. */
export function usePayout() {
  const { t } = useTranslator('consoleRevenue')
  const { client, data, loading, error, refetch } = useQuery(ConsoleRevenueDocument)
  const [hasApplied, setHasApplied] = useState(false)
  // Old balances would invite a second application, and its fee: after one there are new balances or none.
  const shown = hasApplied && (loading || error) ? undefined : data
  const confirm = useConfirm()
  const { showMessage } = useMessage()
  const { charge, busy } = useCharge(OpenPayoutDocument, {
    keyed: false,
    terse: true,
    recover: async (_, ask) => inPayout(await ask(ConsoleRevenueDocument)) > inPayout(shown),
    elsewhere: () => ({ text: t('transferCompleted') }),
  })

  async function run() {
    showChargeFailure(await charge({}, () => showMessage(t('transferCompleted'))))
    setHasApplied(true)
    await refetch().catch(() => client.cache.evict({ fieldName: 'transactions' }))
  }

  return {
    query: { data: shown, loading, error },
    openingPayout: busy,
    onApply: () =>
      confirm({ title: t('titleConfirm'), content: t('contentConfirm'), okText: t('okConfirm'), run }),
  }
}
