import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { heldSerialIds, useRedemption } from '../useRedemption'
import { ObtainMultiItemSerialsDocument, QRcodeGetItemMultiDocument } from './QRcodeGetItemMulti.generated'

export const useQRcodeGetItemMulti = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { multiItemId = '', status } = router.query
  const variables = { id: multiItemId }
  const bundle = useLoaded(
    useQuery(QRcodeGetItemMultiDocument, { variables }),
    (data) => data.multiItemSerials,
  )
  const isAcquired = !!bundle.data?.authenticatedAt

  const { charge, busy } = useCharge(ObtainMultiItemSerialsDocument, {
    keyed: false,
    terse: true,
    async recover(_, ask) {
      const now = (await ask(QRcodeGetItemMultiDocument, variables)).multiItemSerials
      if (!now?.authenticatedAt) return false
      const held = (now.items ?? []).map(
        async ({ item, count }) => (await heldSerialIds(ask, item?.id ?? '')).length >= (count ?? 1),
      )
      return (await Promise.all(held)).every(Boolean)
    },
  })
  const { state, actions } = useRedemption({
    isAcquired,
    canBeObtain: !!bundle.data?.canBeObtain,
    busy,
    claim: (followUp) => charge(variables, followUp),
    onClaimed: () =>
      router.replace(generatePath(routes.QRcodeGetItemMulti, { multiItemId, status: 'complete' })),
  })

  return {
    state: {
      ...state,
      bundle,
      showCompletedScreen: status === 'complete' && (isAcquired || state.completed),
    },
    actions,
  }
})
