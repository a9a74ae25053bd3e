import { useQuery } from '@apollo/client/react'
import { useEffect, useState } from 'react'
import { createPageHook } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { freshlyAsked } from '#/shell/data/freshlyAsked'
import { PriceChange } from '#/shell/data/priceChange'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { getResaleApplicationInput, removeResaleApplicationInput } from '#/shell/device/preferences'
import { generateQueryPath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { paymentBill } from '../bills'
import { chosenCountOf } from '../itemCount'
import { findMade } from '../recovery'
import { resaleEntriesPath, useStep } from '../steps'
import { afterSuccess } from '../useCompletion'
import {
  ApplyResaleItemRaffleDocument,
  ResaleApplicationCreateConfirmationDocument,
} from './ResaleApplicationCreateConfirmation.generated'

export const useResaleApplicationCreateConfirmation = createPageHook(() => {
  const { t } = useTranslator('resaleApplicationCreateCompletion')
  const { router } = useRouteNavigation()
  const { itemId, skuId, variables, narrow, pathTo } = useStep()
  const query = useQuery(ResaleApplicationCreateConfirmationDocument, { variables, ...freshlyAsked })
  const item = useLoaded(query, (data) => narrow(data.item))
  const backPath = pathTo('ResaleApplicationCreate')

  const [selectedCount, setSelectedCount] = useState(0)
  useEffect(() => {
    void getResaleApplicationInput().then((stored) => setSelectedCount(chosenCountOf(stored, itemId)))
  }, [itemId])

  const { charge, busy } = useCharge(ApplyResaleItemRaffleDocument, {
    keyed: false,
    next: routes.ResaleApplicationCreateCompletion,
    terse: true,
    history: resaleEntriesPath,
    // A win is paid without another question.
    async prepare({ inputs: { itemCount } }, ask) {
      const now = narrow((await ask(ResaleApplicationCreateConfirmationDocument, variables)).item)
      const [shownBill, bill] = [item.data, now].map(
        (ticket) => ticket && paymentBill({ item: ticket, itemCount }),
      )
      if (bill && bill.total !== shownBill?.total) throw new PriceChange()
    },
    async recover({ inputs }, ask) {
      const { item: now } = await ask(ResaleApplicationCreateConfirmationDocument, variables)
      const made = findMade(
        inputs,
        [item.data?.userActiveResaleItemRaffle],
        [now?.userActiveResaleItemRaffle],
      )
      return made && { applyResaleItemRaffle: made }
    },
    elsewhere: () => ({ text: t('message') }),
    afterwards: () => removeResaleApplicationInput(),
  })

  async function onSubmit() {
    const inputs = { itemId, itemCount: selectedCount, skuId: variables.skuId ?? null }
    const result = await charge({ inputs }, ({ applyResaleItemRaffle: entry }) =>
      router.replace(
        entry
          ? generateQueryPath(
              routes.ResaleApplicationCreateCompletion,
              { itemId, raffleId: entry.id },
              { skuId },
            )
          : pathTo('ResaleApplicationDetail'),
        afterSuccess,
      ),
    )
    showChargeFailure(result)
  }

  return {
    state: { item, card: query.data?.paymentSource, selectedCount, submitting: busy, backPath },
    actions: { onSubmit, onBack: () => router.goBack(backPath) },
  }
})
