import { useQuery } from '@apollo/client/react'
import { applySkuToItem } from '#/components/items/sku'
import { createPageHook } from '#/components/page'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { heldSerials, useRedemption } from '../useRedemption'
import { ObtainSerialDocument, QRcodeGetItemDocument } from './QRcodeGetItem.generated'

export const useQRcodeGetItem = createPageHook(() => {
  const { itemId = '', serialId = '' } = useRouteNavigation().router.query
  const variables = { itemId, serialId }
  const answer = useLoaded(useQuery(QRcodeGetItemDocument, { variables }))
  const serial = answer.data?.item?.serial
  const item = serial ? applySkuToItem(answer.data?.item, serial.skuId) : undefined

  const { charge, busy } = useCharge(ObtainSerialDocument, {
    keyed: false,
    terse: true,
    recover: async (_, ask) => (await heldSerials(ask, itemId)).some((held) => held.serialId === serialId),
  })
  const { state, actions } = useRedemption({
    isAcquired: !!serial?.authentication?.authenticatedAt,
    busy,
    claim: (followUp) => charge(variables, followUp),
  })

  return { state: { ...state, answer, itemId, serialId, item }, actions }
})
