import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import type { Ask } from '#/shell/data/sendCharge'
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

  const items = bundle.data?.items ?? []
  const countHeld = (ask: Ask) =>
    Promise.all(items.map(async ({ item }) => (await heldSerialIds(ask, item?.id ?? '')).length))

  const { charge, busy } = useCharge(ObtainMultiItemSerialsDocument, {
    keyed: false,
    terse: true,
    prepare: (_, ask) => countHeld(ask),
    // Other codes give the same items: the user must hold more of each than before.
    async recover(_, ask, before) {
      const { multiItemSerials: now } = await ask(QRcodeGetItemMultiDocument, variables)
      if (!now?.authenticatedAt) return false
      const held = await countHeld(ask)
      return items.every(({ count }, index) => held[index]! - before[index]! >= (count ?? 1))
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
