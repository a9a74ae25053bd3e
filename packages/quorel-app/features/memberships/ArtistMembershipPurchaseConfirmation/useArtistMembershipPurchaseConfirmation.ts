import { useQuery } from '@apollo/client/react'
import {
  StartSubscriptionDocument,
  type StartSubscriptionMutationVariables,
} from '#/api/operations/memberships.generated'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { freshlyAsked } from '#/shell/data/freshlyAsked'
import { PriceChange } from '#/shell/data/priceChange'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { finalOutcome, showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { type Loaded, useLoaded } from '#/shell/data/useLoaded'
import { setRegisterNewMembership } from '#/shell/device/preferences'
import { appHistory } from '#/shell/navigation/history'
import { isLeaving } from '#/shell/navigation/leaving'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { coursesOf, orderOf } from '../courses'
import { readMembership } from '../heldMembership'
import { removeStoredChoice, useStoredChoice } from '../storedChoice'
import { useJoined } from '../useJoined'
import {
  ArtistMembershipPurchaseConfirmationDocument,
  StartPendinggSubscriptionDocument,
} from './ArtistMembershipPurchaseConfirmation.generated'

export const useArtistMembershipPurchaseConfirmation = createPageHook(() => {
  const { router } = useRouteNavigation()
  const artistId = useArtistId()
  const { productId = '' } = router.query
  const stored = useStoredChoice()
  const query = useQuery(ArtistMembershipPurchaseConfirmationDocument, {
    variables: { id: artistId },
    ...freshlyAsked,
  })
  const loaded = useLoaded(query)
  const payer = { paymentSource: loaded.data?.user?.credit }
  const order = stored && loaded.data && orderOf(coursesOf(loaded.data.artist, productId), stored, payer)

  const amount = order?.course.amount
  const prepare = samePrice(productId, amount)
  const joins = {
    credit_card: useCardJoin(productId, prepare, amount),
    konbini: useKonbiniJoin(productId, prepare),
  }
  const isSubmitting = Object.values(joins).some(({ busy }) => busy)

  const onBack = () =>
    router.replace(generatePath(routes.ArtistMembershipPurchaseProceed, { artistId, productId }))
  useLeaveWhen(!!stored && !!loaded.data && !order && !isSubmitting, onBack)

  async function onSubmit() {
    if (!order) return
    const result = await joins[order.way].join({ artistId, planId: order.course.planId })
    showChargeFailure(result)
    const { outcome } = await finalOutcome(result)
    if (outcome !== 'refused' && outcome !== 'left') return
    // Whoever has joined or applied by now can only be refused: the plans show what they have.
    const held = await readMembership(artistId, askerOf(query.client)).catch(() => null)
    const isTaken = !!held?.patron?.subscription || held?.pendingPurchasePatron?.status === 'waiting_payment'
    // Also for whoever has opened this page anew meanwhile.
    const isShown = appHistory.getLocation().pathname === router.pathname && !isLeaving()
    if (isTaken && isShown) router.replace(generatePath(routes.ArtistMembership, { artistId }))
  }

  const waiting = loaded.status === 'failed' ? loaded : ({ status: 'loading' } as const)
  const page: Loaded<NonNullable<typeof order>> = order ? { status: 'ready', data: order } : waiting
  return { state: { artistId, page, isSubmitting }, actions: { onSubmit, onBack } }
})

type Join = { artistId: string; planId: string }
type Prepare = ReturnType<typeof samePrice>

/** The request names the plan alone: dearer by now, it isn't joined at the amount on screen. */
const samePrice =
  (productId: string, shown?: number) =>
  async ({ artistId, planId }: StartSubscriptionMutationVariables, ask: Ask) => {
    const { artist } = await ask(ArtistMembershipPurchaseConfirmationDocument, { id: String(artistId) })
    const now = coursesOf(artist, productId).find((course) => course.planId === planId)
    if (now && now.amount !== shown) throw new PriceChange()
  }

function useCardJoin(productId: string, prepare: Prepare, amount = 0) {
  const { t } = useTranslator('artistMembershipCompletion')
  const { router } = useRouteNavigation()
  const { showMessage } = useMessage()
  const { noteJoin, askForPersonalInformation } = useJoined()
  const { charge, busy } = useCharge(StartSubscriptionDocument, {
    keyed: false,
    next: [routes.ArtistMembershipCompletion, routes.ArtistTop],
    history: routes.MembershipManagement,
    cost: () => ({ unit: 'yen', amount }),
    prepare,
    async recover({ artistId, planId }, ask) {
      const patron = (await readMembership(String(artistId), ask))?.patron
      return patron?.subscription?.planId === planId && { startSubscription: patron }
    },
    elsewhere: () => ({ text: t('credit_cardSuccessTitle') }),
    afterwards: () => Promise.all([removeStoredChoice(), noteJoin()]),
  })

  const join = ({ artistId, planId }: Join) =>
    charge({ artistId, planId }, ({ startSubscription: patron }) => {
      if (!patron?.isPersonalInformationRequired)
        return router.replace(generatePath(routes.ArtistMembershipCompletion, { artistId, productId }))
      // The form doesn't say that the join is done.
      showMessage(t('credit_cardSuccessTitle'))
      router.replace(generatePath(routes.ArtistTop, { artistId }))
      askForPersonalInformation()
    })

  return { join, busy }
}

function useKonbiniJoin(productId: string, prepare: Prepare) {
  const { t } = useTranslator('artistMembershipCompletion')
  const { router } = useRouteNavigation()
  const { charge, busy } = useCharge(StartPendinggSubscriptionDocument, {
    keyed: false,
    next: routes.ArtistMembershipKonbiniCompletion,
    history: routes.PaymentStatuses,
    prepare,
    async recover({ artistId, planId }, ask) {
      const pending = (await readMembership(String(artistId), ask))?.pendingPurchasePatron
      const isThere = pending?.status === 'waiting_payment' && pending.metadata?.membership?.planId === planId
      return isThere && { startPendinggSubscription: pending }
    },
    elsewhere: () => ({ text: t('konbiniSuccessDesc') }),
    afterwards: () => Promise.all([removeStoredChoice(), setRegisterNewMembership()]),
  })

  const join = ({ artistId, planId }: Join) =>
    charge({ artistId, planId }, ({ startPendinggSubscription: answer }) => {
      const pending = answer && 'artist' in answer ? answer.artist?.pendingPurchasePatron : answer
      const pendingPurchaseId = pending?.id ?? ''
      router.replace(
        generatePath(routes.ArtistMembershipKonbiniCompletion, { artistId, productId, pendingPurchaseId }),
      )
    })

  return { join, busy }
}
