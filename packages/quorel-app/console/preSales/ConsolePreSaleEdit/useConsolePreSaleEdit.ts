import { useMutation, useQuery } from '@apollo/client/react'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import type { ConsolePreSaleEditFragment } from '#/api/fragments/pre-sales.generated'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type PreSaleValues, toPreSaleInput } from '../preSaleForm/preSaleValues'
import { ArtistUpdatePreSaleDocument, ConsolePreSaleEditDocument } from './ConsolePreSaleEdit.generated'

export const typeOf = (preSale?: ConsolePreSaleEditFragment) =>
  preSale?.type ?? PreSaleType.FirstComeFirstServed

export const useConsolePreSaleEdit = createPageHook(() => {
  const { eventId = '', preSaleId: id = '' } = useRouteNavigation().router.query
  const query = useQuery(ConsolePreSaleEditDocument, { variables: { id } })
  const preSale = useLoaded(query, (data) => data.artistPreSale)
  const [update] = useMutation(ArtistUpdatePreSaleDocument)
  return {
    state: { eventId, preSaleId: id, preSale },
    actions: {
      onSubmit: (values: PreSaleValues) =>
        update({ variables: { id, inputs: toPreSaleInput(typeOf(preSale.data), values, preSale.data) } }),
    },
  }
})
