import type { TypedDocumentNode } from '@apollo/client'
import type { PreSaleType } from '#/api/enumerations/pre-sales'
import { PaymentMethod } from '#/api/enumerations/store'
import { isKnown } from '#/components/payment/waysToPay'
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
  const { page: answer, ...sale } = usePreSaleQuery(document, { fresh: true })
  // Another version of this client may have stored a way to pay that this one lacks.
  const isPayable = isKnown(application?.paymentMethod ?? PaymentMethod.CreditCard)
  const checked = answer.data && application && isPayable ? check(answer.data, application) : undefined
  const waiting = answer.status === 'ready' ? ({ status: 'loading' } as const) : answer
  const page: Loaded<Checked> = checked ? { status: 'ready', data: checked } : waiting
  return {
    ...sale,
    page,
    isUnfit: application === null || (!!application && !!answer.data && !checked),
    detailPath: generatePath(roads[kind].detail, { preSaleId: sale.preSaleId }),
  }
}
