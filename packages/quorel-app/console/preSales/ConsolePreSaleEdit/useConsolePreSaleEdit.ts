import { useMutation, useQuery } from '@apollo/client/react'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type PreSaleValues, toPreSaleInput } from '../preSaleForm/preSaleValues'
import { ArtistUpdatePreSaleDocument, ConsolePreSaleEditDocument } from './ConsolePreSaleEdit.generated'

export const useConsolePreSaleEdit = createPageHook(() => {
  const { eventId = '', preSaleId: id = '' } = useRouteNavigation().router.query
  const query = useQuery(ConsolePreSaleEditDocument, { variables: { id } })
  const preSale = useLoaded(query, (data) => data.artistPreSale)
  const type = preSale.data?.type ?? PreSaleType.FirstComeFirstServed
  const [update] = useMutation(ArtistUpdatePreSaleDocument)
  return {
    state: { eventId, preSaleId: id, preSale, type },
    actions: {
      onSubmit: (values: PreSaleValues) =>
        update({ variables: { id, inputs: toPreSaleInput(type, values, preSale.data) } }),
    },
  }
})
