import { useApolloClient } from '@apollo/client/react'
import { useState } from 'react'
import { createPageHook } from '#/components/page'
import { type Moment, toInstant } from '#/console/shared/moments'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import type { PreSaleLotteryApplicantFilterInputs as Filters } from '#/schema/types.generated'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { ConsolePreSaleEditDocument } from '../ConsolePreSaleEdit/ConsolePreSaleEdit.generated'
import { askPreSale, toStoredInput } from '../storedInput'
import {
  ArtistUpdatePreSaleLotteryResultNoticedAtDocument,
  ConsoleLotteryManagementsDocument,
} from './ConsoleLotteryManagements.generated'
import { mergeFilters } from './rules'

export const useConsoleLotteryManagements = createPageHook(() => {
  const { t } = useTranslator('consoleLotteryManagements')
  const { showMessage, showError } = useMessage()
  const { preSaleId = '' } = useRouteNavigation().router.query
  const [filters, setFilters] = useVisitState<Filters>('filters', {})
  const applicants = usePagedList({
    query: ConsoleLotteryManagementsDocument,
    variables: { preSaleId, artistPreSaleId: preSaleId, filters },
    list: (data) => data.artistPreSaleLotteryApplicants,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  // The pre-sale stays on screen while another filter is asked for.
  const [data, setData] = useState(applicants.data)
  if (applicants.data && applicants.data !== data) setData(applicants.data)
  const preSale = useLoaded({ ...applicants, data }, ({ artistPreSale }) =>
    artistPreSale?.lottery ? artistPreSale : null,
  )
  const client = useApolloClient()
  const { charge } = useCharge(ArtistUpdatePreSaleLotteryResultNoticedAtDocument, {
    keyed: false,
    async recover({ id, inputs }, ask) {
      const { artistPreSale: now } = await ask(ConsolePreSaleEditDocument, { id })
      return toInstant(now?.lottery?.resultNoticedAt) === inputs.lottery?.resultNoticedAt
    },
  })

  async function onRegisterWinDate(moment: Moment) {
    if (!preSale.data) return
    const { eventId } = preSale.data
    try {
      const stored = await askPreSale(client, preSaleId)
      const lottery = {
        applicationStartedAt: toInstant(stored.lottery?.applicationStartedAt),
        applicationEndedAt: toInstant(stored.lottery?.applicationEndedAt),
        maxChoice: stored.lottery?.maxChoice,
        resultNoticedAt: toInstant(moment),
      }
      const inputs = { ...toStoredInput(stored), eventId, lottery }
      showChargeFailure(
        await charge({ id: preSaleId, inputs }, () => void showMessage(t('resultNoticedAtUpdated'))),
      )
    } catch (error) {
      showError(error)
    }
  }

  return {
    state: { preSaleId, preSale, applicants, filters },
    actions: {
      onFilters: (change: Filters) => setFilters(mergeFilters(filters, change)),
      onRegisterWinDate,
    },
  }
})
