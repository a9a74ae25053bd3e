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
import { askerOf } from '#/shell/data/sendCharge'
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
  const steps = {
    upgrade: useStep('upgrade', UpgradeSubscriptionPlanDocument, 'upgradeSubscriptionPlan', options),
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
  return { ...steps, ...usePreview() }
}

function useStep<Field extends string, Variables extends PlanChange>(
  step: Step,
  document: TypedDocumentNode<{ [Name in NoInfer<Field>]?: Patron | null }, Variables>,
  field: Field,
  { place, refetch, refusalText }: Options,
) {
  const { t } = useTranslator()
  const { cache } = useApolloClient()
  const { charge, busy } = useCharge(document, {
    keyed: false,
    history: step === 'upgrade' ? routes.MembershipManagement : undefined,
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
    if (place) reportError(result.error, place)
    showChargeFailure(result, refusalText?.(step, result.error))
  }

  return { send, busy }
}

function usePreview() {
  const { t } = useTranslator()
  const { showError, withdraw } = useOwnMessages()
  const ask = askerOf(useApolloClient(), true)
  const isRunning = useRef(false)
  const [previewedPlanId, setPreviewedPlanId] = useState<string>()

  /** What the upgrade to this plan costs now. Nothing when that isn't known, or the user has left. */
  async function preview(change: { artistId: string; planId: string }) {
    if (isRunning.current) return undefined
    const { pathname } = window.location
    isRunning.current = true
    withdraw()
    setPreviewedPlanId(change.planId)
    try {
      const { planId, diffAmount } =
        (await ask(PreviewSubscriptionUpdateDocument, change)).previewSubscriptionUpdate ?? {}
      if (typeof diffAmount !== 'number' || (planId && planId !== change.planId))
        throw new Error(t('otherErrorMessage'))
      return window.location.pathname === pathname ? diffAmount : undefined
    } catch (error) {
      showError(error)
      return undefined
    } finally {
      isRunning.current = false
      setPreviewedPlanId(undefined)
    }
  }

  return { preview, previewedPlanId }
}
