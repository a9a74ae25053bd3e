import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useRef, useState } from 'react'
import {
  CancelDowngradeSubscriptionPlanDocument,
  DowngradeSubscriptionPlanDocument,
  PreviewSubscriptionUpdateDocument,
  StopSubscriptionDocument,
  UpgradeSubscriptionPlanDocument,
} from '#/api/operations/memberships.generated'
import { type Question, useConfirm } from '#/components/overlays/confirm'
import { useOwnMessages } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import type { Cost } from '#/shell/data/charges'
import { forgetClosedContent } from '#/shell/data/closedContent'
import { findProductByPlanId } from '#/shell/data/memberships'
import { PriceChange } from '#/shell/data/priceChange'
import { type Ask, askerOf, isUnanswered } from '#/shell/data/sendCharge'
import { isChargeFailure, showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { routes } from '#/shell/navigation/routes'
import { reportError } from '#/shell/services/crashReporting'
import { hasHappened, type Patron, type PlanChange, readMembership } from './heldMembership'
import { PlanPricesDocument, ResumeSubscriptionPlanDocument } from './planChange.generated'

type Step = keyof typeof hasHappened

interface Options {
  /** Failures are reported under this name, where there is one. */
  place?: string
  /** Reads the screen's data again after a change. The change stands, also when this fails. */
  refetch?: () => Promise<unknown>
  /** Stands in place of the service's own reason. */
  refusalText?: (step: Step, error: unknown) => string | undefined
}

/** What an upgrade costs: the difference or, where the service knows none, no more than the plan's whole price. */
interface Due {
  amount: number
  isWhole?: boolean
}

type OnChanged = (patron?: Patron | null) => void

/** Every change of a held membership. A step shows its own failure, and calls back with the patron after a success. */
export function usePlanChange(options: Options = {}) {
  const { cache } = useApolloClient()
  const confirm = useConfirm()
  const { preview, previewed, previewedPlanId } = usePreview()
  const { settle, ...upgrade } = useStep(
    'upgrade',
    UpgradeSubscriptionPlanDocument,
    'upgradeSubscriptionPlan',
    {
      ...options,
      cost: () => ({ unit: 'yen', amount: previewed.current?.amount ?? 0 }),
      async prepare(change, ask) {
        const now = await askDue(change, ask)
        if (now?.amount !== previewed.current?.amount) throw new PriceChange()
      },
    },
  )

  /** Asks with what it costs now, and sends it after a yes. */
  async function askToUpgrade(
    change: PlanChange & { planId: string },
    question: (amount: number, isWhole?: boolean) => Question,
    onChanged?: OnChanged,
  ) {
    const { held, due } = (await preview(change)) ?? {}
    if (held) {
      // Its answer was lost, or another window has sent it.
      forgetClosedContent(cache)
      return settle(held, onChanged)
    }
    if (!due) return
    await confirm({ ...question(due.amount, due.isWhole), run: () => upgrade.send(change, onChanged) })
  }

  return {
    askToUpgrade,
    upgrading: upgrade.busy || !!previewedPlanId,
    previewedPlanId,
    downgrade: useStep('downgrade', DowngradeSubscriptionPlanDocument, 'downgradeSubscriptionPlan', options),
    withdraw: useStep(
      'withdraw',
      CancelDowngradeSubscriptionPlanDocument,
      'cancelDowngradeSubscriptionPlan',
      options,
    ),
    stop: useStep('stop', StopSubscriptionDocument, 'stopSubscription', options),
    resume: useStep('resume', ResumeSubscriptionPlanDocument, 'resumeSubscriptionPlan', options),
  }
}

function useStep<Field extends string, Variables extends PlanChange>(
  step: Step,
  document: TypedDocumentNode<{ [Name in NoInfer<Field>]?: Patron | null }, Variables>,
  field: Field,
  {
    place,
    refetch,
    refusalText,
    cost,
    prepare,
  }: Options & { cost?: () => Cost; prepare?: (change: PlanChange, ask: Ask) => Promise<void> },
) {
  const { t } = useTranslator()
  const { cache } = useApolloClient()
  const { charge, busy } = useCharge(document, {
    keyed: false,
    history: step === 'upgrade' ? routes.MembershipManagement : undefined,
    cost,
    prepare,
    async recover(change, ask) {
      const patron = (await readMembership(change.artistId, ask))?.patron
      return patron && hasHappened[step](patron, change) && ({ [field]: patron } as Record<Field, Patron>)
    },
    elsewhere: () => (step === 'upgrade' ? { text: t('artistMembership:completeUpgradeSubscribe') } : {}),
    afterwards: () => step === 'upgrade' && forgetClosedContent(cache),
  })

  /** It has happened, and the screen follows. */
  async function settle(patron?: Patron | null, onChanged?: OnChanged) {
    await refetch?.().catch(() => undefined)
    onChanged?.(patron)
  }

  async function send(change: Variables, onChanged?: OnChanged) {
    const result = await charge(change, (answer) => settle(answer[field], onChanged))
    if (!isChargeFailure(result)) return
    if (result.error instanceof PriceChange) return showChargeFailure(result)
    if (place) reportError(result.error, place)
    showChargeFailure(result, refusalText?.(step, result.error))
  }

  return { send, settle, busy }
}

/** The difference that the upgrade to this plan costs now. */
async function askDifference({ artistId, planId = '' }: PlanChange, ask: Ask) {
  const { previewSubscriptionUpdate: now } = await ask(PreviewSubscriptionUpdateDocument, {
    artistId,
    planId,
  })
  return now?.planId && now.planId !== planId ? undefined : (now?.diffAmount ?? undefined)
}

async function askDue(change: PlanChange, ask: Ask): Promise<Due | undefined> {
  const { artistId, planId, paymentMethod } = change
  const difference = await askDifference(change, ask).catch((error) => {
    if (!paymentMethod || isUnanswered(error)) throw error
  })
  // Of a member who moves to a card with the upgrade, the service may know none.
  if (difference || !paymentMethod) return difference === undefined ? undefined : { amount: difference }
  const { artist } = await ask(PlanPricesDocument, { id: artistId })
  // Another window may have sent it since the question: the whole price would be paid twice.
  if (artist?.patron && hasHappened.upgrade(artist.patron, change)) return undefined
  const price = findProductByPlanId(artist, planId)?.plan.amount
  return price ? { amount: price, isWhole: true } : undefined
}

function usePreview() {
  const { t } = useTranslator()
  const { showError, withdraw } = useOwnMessages()
  const client = useApolloClient()
  const isRunning = useRef(false)
  /** What the question says. */
  const previewed = useRef<Due>(undefined)
  const [previewedPlanId, setPreviewedPlanId] = useState<string>()

  /** Gives the membership instead where it has that plan already; nothing after a failure, or if the user has left. */
  async function preview(change: PlanChange & { planId: string }) {
    if (isRunning.current) return undefined
    const { pathname } = window.location
    isRunning.current = true
    withdraw()
    setPreviewedPlanId(change.planId)
    try {
      const patron = (await readMembership(change.artistId, askerOf(client)))?.patron
      const held = patron && hasHappened.upgrade(patron, change) ? patron : undefined
      previewed.current = held ? undefined : await askDue(change, askerOf(client, true))
      if (!held && !previewed.current) throw new Error(t('otherErrorMessage'))
      return window.location.pathname === pathname ? { held, due: previewed.current } : undefined
    } catch (error) {
      showError(error)
      return undefined
    } finally {
      isRunning.current = false
      setPreviewedPlanId(undefined)
    }
  }

  return { preview, previewed, previewedPlanId }
}
