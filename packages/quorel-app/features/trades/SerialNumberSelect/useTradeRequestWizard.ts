import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useValidatedForm } from '#/i18n/validation/useValidatedForm'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useTrackWithKey } from '#/shell/services/analytics'
import {
  ItemDetailSelectDocument,
  SerialNumberSelectDocument,
  UserTradableUserItemsDocument,
} from './SerialNumberSelect.generated'
import { toInputs, toPreview } from './tradeRequest'
import { back, type Choice, next, Step, start, type Wizard } from './tradeSteps'
import { pageInput, useSendRequest } from './useSendRequest'

type Message = { requestComment: { content: string } }

const schema: SchemaBuilder = (joi) => ({
  // Its length counts as it was typed.
  requestComment: joi.object({ content: joi.string().trim(false).min(10).max(200) }),
})

export const useTradeRequestWizard = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { itemId = '', userId, skuId } = router.query
  const track = useTrackWithKey()
  // Whoever leaves to buy points goes on where they were.
  const [wizard, setWizard] = useVisitState('wizard', start)
  // The message outlives its step.
  const form = useValidatedForm<Message>({
    schema,
    defaultValues: { requestComment: { content: '' } },
    keptAs: 'message',
  })
  const { send, busy, notice, closeNotice } = useSendRequest(itemId)

  const theirsQuery = useQuery(SerialNumberSelectDocument, { variables: { itemId, userId, skuId } })
  const theirs = useLoaded(theirsQuery, (data) => data.portfolio)
  const { data, items, paging } = usePagedList({
    query: UserTradableUserItemsDocument,
    variables: { pageInput },
    list: (data) => data.userTradableUserItems,
    nextPage: (cursor) => ({ pageInput: { ...pageInput, cursor } }),
    keep: ({ item }) => !item?.sku,
    onCompleted({ userTradableUserItems: list }) {
      if (!list?.edges?.length) track('impression_noData', { itemId, name: 'providableItems' })
    },
    skip: !wizard.wanted,
  })
  const ownQuery = useQuery(ItemDetailSelectDocument, {
    variables: { id: wizard.itemId ?? '', pageInput },
    skip: !wizard.itemId,
  })
  const own = useLoaded(ownQuery, (data) => data.portfolio)

  const { wanted, offered } = wizard
  const sides = theirs.data &&
    own.data &&
    wanted &&
    offered && {
      wanted: { holding: theirs.data, serial: wanted },
      offered: { holding: own.data, serial: offered },
    }

  function go(to?: Wizard) {
    if (!to) return router.goBack()
    if (to === wizard) return
    // Another item is fetched by itself.
    if (to.step === Step.OwnItemDetail && to.itemId === wizard.itemId) ownQuery.refetch().catch(() => {})
    // A serial may have gone into another trade meanwhile.
    if (to.step === Step.TheirSerial) theirsQuery.refetch().catch(() => {})
    setWizard(to)
    scrollTo(0, 0)
  }

  return {
    state: {
      step: wizard.step,
      theirs,
      own,
      tradable: { items, paging, isEmpty: !!data && !data.userTradableUserItems?.edges?.length },
      preview: sides && toPreview(sides),
      form,
      busy,
      notice,
    },
    actions: {
      onNext: (choice: Choice) => go(next(wizard, choice, own.data)),
      onBack: () => busy || go(back(wizard, theirs.data)),
      onSubmit: ({ requestComment }: Message) => sides && send(toInputs(sides, requestComment.content)),
      onCloseNotice: closeNotice,
      onOpenTrade: (tradeNegotiationId: string) =>
        router.replace(generatePath(routes.UserTradeDetail, { tradeNegotiationId })),
    },
  }
})
