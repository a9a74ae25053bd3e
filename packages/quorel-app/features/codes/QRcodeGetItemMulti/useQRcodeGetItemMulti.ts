import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { heldSerials, useRedemption } from '../useRedemption'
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

  const { charge, busy } = useCharge(ObtainMultiItemSerialsDocument, {
    keyed: false,
    terse: true,
    // Other codes give the same items: the user must have got so many of each since.
    async recover(_, ask, { since }) {
      const { multiItemSerials: now } = await ask(QRcodeGetItemMultiDocument, variables)
      if (!now?.authenticatedAt) return false
      const held = await Promise.all(items.map(({ item }) => heldSerials(ask, item?.id ?? '')))
      const isNew = ({ obtainedDate }: { obtainedDate: number | null }) => (obtainedDate ?? 0) >= since
      return items.every(({ count }, index) => held[index]!.filter(isNew).length >= (count ?? 1))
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
