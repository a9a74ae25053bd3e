import type { TypedDocumentNode } from '@apollo/client'
import { useState } from 'react'
import type { PreSaleType } from '#/api/enumerations/pre-sales'
import { PaymentMethod } from '#/api/enumerations/store'
import { isKnown } from '#/components/payment/waysToPay'
import type { ChargeFailure } from '#/shell/data/sendCharge'
import { isOfGone, showChargeFailure } from '#/shell/data/showChargeFailure'
import type { Loaded } from '#/shell/data/useLoaded'
import type { PreSaleApplicationInput } from '#/shell/device/preferences'
import { generatePath } from '#/shell/navigation/routes'
import { useSavedApplication } from './application'
import { roads } from './road'
import { usePreSaleQuery } from './usePreSaleQuery'

/** The saved application held against the sale as it is now. What `check` gives nothing for `isUnfit`. */
export function useConfirmation<Data extends { preSale?: object | null }, Variables, Checked>(
  kind: PreSaleType,
  document: TypedDocumentNode<Data, Variables>,
  check: (data: Data, application: PreSaleApplicationInput) => Checked | undefined,
) {
  const application = useSavedApplication()
  const [isGone, setGone] = useState(false)
  const { page: answer, ...sale } = usePreSaleQuery(document, { fresh: true })
  // Another version of this client may have stored a way to pay that this one lacks.
  const isPayable = isKnown(application?.paymentMethod ?? PaymentMethod.CreditCard)
  const checked = answer.data && application && isPayable ? check(answer.data, application) : undefined
  const waiting = answer.status === 'ready' ? ({ status: 'loading' } as const) : answer
  const page: Loaded<Checked> = checked ? { status: 'ready', data: checked } : waiting
  /** Shows why nothing came of it. A ticket that has left the sale can't be tried again. */
  async function tellFailure(failure: ChargeFailure, refusalText?: string) {
    if (isOfGone(failure)) {
      await failure.isOutdated
      const now = sale.query.observable.getCurrentResult().data as Data | undefined
      // Where the sale doesn't list it any more, its own page follows.
      if (now && application && check(now, application)) return setGone(true)
    }
    showChargeFailure(failure, refusalText)
  }
  return {
    ...sale,
    isGone,
    tellFailure,
    page,
    isUnfit: application === null || (!!application && !!answer.data && !checked),
    detailPath: generatePath(roads[kind].detail, { preSaleId: sale.preSaleId }),
  }
}
