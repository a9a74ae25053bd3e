import { useMutation, useQuery } from '@apollo/client/react'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import type { ConsolePreSaleEditFragment } from '#/api/fragments/pre-sales.generated'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { preSaleRows } from '../preSaleForm/preSaleRows'
import { type PreSaleValues, toPreSaleInput } from '../preSaleForm/preSaleValues'
import { ArtistUpdatePreSaleDocument, ConsolePreSaleEditDocument } from './ConsolePreSaleEdit.generated'

export const typeOf = (preSale?: ConsolePreSaleEditFragment) =>
  preSale?.type ?? PreSaleType.FirstComeFirstServed

export const useConsolePreSaleEdit = createPageHook(() => {
  const { eventId = '', preSaleId: id = '' } = useRouteNavigation().router.query
  const query = useQuery(ConsolePreSaleEditDocument, { variables: { id } })
  // This form would drop the terms of a kind that it doesn't know.
  const preSale = useLoaded(query, ({ artistPreSale: found }) => found && preSaleRows[typeOf(found)] && found)
  const [update] = useMutation(ArtistUpdatePreSaleDocument)
  return {
    state: { eventId, preSaleId: id, preSale },
    actions: {
      onSubmit: (values: PreSaleValues) =>
        update({ variables: { id, inputs: toPreSaleInput(typeOf(preSale.data), values, preSale.data) } }),
    },
  }
})
