import { useQuery } from '@apollo/client/react'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import { createPageHook } from '#/components/page'
import { toInstant } from '#/console/shared/moments'
import { itemsOf } from '#/shell/data/connection'
import { useCharge } from '#/shell/data/useCharge'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type PreSaleValues, toPreSaleInput } from '../preSaleForm/preSaleValues'
import { ConsoleEventPreSalesDocument, CreatePreSaleDocument } from './ConsolePreSaleCreate.generated'

const typesByPath = new Map<string, PreSaleType>([
  ['lottery', PreSaleType.Lottery],
  ['firstComeFirstServed', PreSaleType.FirstComeFirstServed],
])

export const useConsolePreSaleCreate = createPageHook(() => {
  const { eventId = '', preSaleType = '' } = useRouteNavigation().router.query
  const type = typesByPath.get(preSaleType)
  // A pre-sale has no time of creation: only the list from before tells a new one from its twin.
  const before = useQuery(ConsoleEventPreSalesDocument, {
    variables: { eventId },
    fetchPolicy: 'no-cache',
    skip: !type,
  })
  const knownIds = itemsOf(before.data?.artistPreSales).map(({ id }) => id)

  const { charge } = useCharge(CreatePreSaleDocument, {
    keyed: false,
    unstored: true,
    recover: async ({ inputs }, ask) =>
      itemsOf((await ask(ConsoleEventPreSalesDocument, { eventId })).artistPreSales).find(
        (preSale) =>
          !knownIds.includes(preSale.id) &&
          preSale.type === inputs.type &&
          preSale.title === inputs.title &&
          toInstant(preSale.startedAt) === inputs.startedAt,
      ),
  })

  return {
    state: { eventId, preSaleType, type },
    actions: {
      onSubmit: async (values: PreSaleValues) =>
        !!type && charge({ inputs: { ...toPreSaleInput(type, values), type, eventId } }),
    },
  }
})
