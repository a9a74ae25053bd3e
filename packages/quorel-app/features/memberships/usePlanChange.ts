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
import { useOwnMessages } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { forgetClosedContent } from '#/shell/data/closedContent'
import { PriceChange } from '#/shell/data/priceChange'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { isChargeFailure, showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { routes } from '#/shell/navigation/routes'
import { reportError } from '#/shell/services/crashReporting'
import { hasHappened, type Patron, type PlanChange, readMembership } from './heldMembership'
import { ResumeSubscriptionPlanDocument } from './planChange.generated'

type Step = keyof typeof hasHappened

interface Options {
  /** Failures are reported under this name, where there is one. */
  place?: string
  /** Reads the screen's data again after a change. The change stands, also when this fails. */
  refetch?: () => Promise<unknown>
  /** Stands in place of the service's own reason. */
  refusalText?: (step: Step, error: unknown) => string | undefined
}

/** Every change of a held membership. A step shows its own failure, and calls back with the patron after a success. */
export function usePlanChange(options: Options = {}) {
  const { previewed, ...preview } = usePreview()
  const steps = {
    upgrade: useStep('upgrade', UpgradeSubscriptionPlanDocument, 'upgradeSubscriptionPlan', {
      ...options,
      async prepare(change, ask) {
        const now = await askDifference(change, ask)
        if (now !== previewed.current) throw new PriceChange()
      },
    }),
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
  return { ...steps, ...preview }
}

function useStep<Field extends string, Variables extends PlanChange>(
  step: Step,
  document: TypedDocumentNode<{ [Name in NoInfer<Field>]?: Patron | null }, Variables>,
  field: Field,
  {
    place,
    refetch,
    refusalText,
    prepare,
  }: Options & { prepare?: (change: PlanChange, ask: Ask) => Promise<void> },
) {
  const { t } = useTranslator()
  const { cache } = useApolloClient()
  const { charge, busy } = useCharge(document, {
    keyed: false,
    history: step === 'upgrade' ? routes.MembershipManagement : undefined,
    prepare,
    async recover(change, ask) {
      const patron = (await readMembership(change.artistId, ask))?.patron
      return patron && hasHappened[step](patron, change) && ({ [field]: patron } as Record<Field, Patron>)
    },
    elsewhere: () => (step === 'upgrade' ? { text: t('artistMembership:completeUpgradeSubscribe') } : {}),
    afterwards: () => step === 'upgrade' && forgetClosedContent(cache),
  })

  async function send(change: Variables, onChanged?: (patron?: Patron | null) => void) {
    const result = await charge(change, async (answer) => {
      await refetch?.().catch(() => undefined)
      onChanged?.(answer[field])
    })
    if (!isChargeFailure(result)) return
    if (place && !(result.error instanceof PriceChange)) reportError(result.error, place)
    showChargeFailure(result, refusalText?.(step, result.error))
  }

  return { send, busy }
}

/** What the upgrade to this plan costs now. */
async function askDifference({ artistId, planId = '' }: PlanChange, ask: Ask) {
  const { previewSubscriptionUpdate: now } = await ask(PreviewSubscriptionUpdateDocument, {
    artistId,
    planId,
  })
  return now?.planId && now.planId !== planId ? undefined : (now?.diffAmount ?? undefined)
}

function usePreview() {
  const { t } = useTranslator()
  const { showError, withdraw } = useOwnMessages()
  const ask = askerOf(useApolloClient(), true)
  const isRunning = useRef(false)
  /** What the question says. */
  const previewed = useRef<number>(undefined)
  const [previewedPlanId, setPreviewedPlanId] = useState<string>()

  /** Nothing when the difference isn't known, or the user has left. */
  async function preview(change: PlanChange & { planId: string }) {
    if (isRunning.current) return undefined
    const { pathname } = window.location
    isRunning.current = true
    withdraw()
    setPreviewedPlanId(change.planId)
    try {
      previewed.current = await askDifference(change, ask)
      if (previewed.current === undefined) throw new Error(t('otherErrorMessage'))
      return window.location.pathname === pathname ? previewed.current : undefined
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
