import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { itemsOf } from '#/shell/data/connection'
import { freshlyAsked } from '#/shell/data/freshlyAsked'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { findMade } from '../recovery'
import { useStep } from '../steps'
import {
  CreateResaleItemDocument,
  ResaleCreateConfirmationDocument,
} from './ResaleCreateConfirmation.generated'

export const useResaleCreateConfirmation = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { itemId, variables, narrow, pathTo } = useStep()
  const query = useQuery(ResaleCreateConfirmationDocument, { variables, ...freshlyAsked })
  const item = useLoaded(query, (data) => narrow(data.item))
  const serialIds = (router.query.serialIds ?? '').split(',').filter(Boolean)
  const serials = query.data?.portfolio?.serials?.filter(({ id }) => serialIds.includes(id)) ?? []
  const backPath = pathTo('ResaleCreate')

  const { charge, busy } = useCharge(CreateResaleItemDocument, {
    keyed: false,
    next: pathTo('ResaleCreateCompletion'),
    terse: true,
    async recover({ inputs }, ask) {
      const { resaleItemsByUser: now } = await ask(ResaleCreateConfirmationDocument, variables)
      const sent = { ...inputs, itemCount: serialIds.length }
      return findMade(sent, itemsOf(query.data?.resaleItemsByUser), itemsOf(now))
    },
  })

  async function onSubmit() {
    const inputs = { itemId, serialIds, skuId: variables.skuId ?? null }
    showChargeFailure(await charge({ inputs }, () => router.replace(pathTo('ResaleCreateCompletion'))))
  }

  return {
    state: { item, serials, submitting: busy, backPath },
    actions: { onSubmit, onBack: () => router.goBack(backPath) },
  }
})
