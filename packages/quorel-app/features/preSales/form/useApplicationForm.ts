import { useEffect } from 'react'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import { PaymentMethod } from '#/api/enumerations/store'
import { useFormFrame } from '#/components/forms/Form'
import { type PaymentValues, paymentRules } from '#/components/payment/paymentFields'
import { type Payer, waysToPay } from '#/components/payment/waysToPay'
import { useTranslator } from '#/i18n/useTranslator'
import { useValidatedForm } from '#/i18n/validation/useValidatedForm'
import {
  type PreSaleApplicationInput,
  removePreSaleApplication,
  setPreSaleApplication,
} from '#/shell/device/preferences'
import { type Chosen, toChoice } from '../tickets'

type DetailNamespace = 'firstComeFirstServedDetail' | 'lotteryDetail'

/** The parts of a sale's form read the texts of the form around them. */
export const useFormTexts = () => useTranslator(useFormFrame().namespace as DetailNamespace)

interface Options {
  kind: PreSaleType
  namespace: DetailNamespace
  preSaleId: string
  ways: readonly PaymentMethod[]
  payer: Payer
  /** The filled slots. */
  chosen: readonly Chosen[]
}

/** The payment fields of a sale's page, and the application that they make with the slots. */
export function useApplicationForm({ kind, namespace, preSaleId, ways, payer, chosen }: Options) {
  const form = useValidatedForm<PaymentValues<PaymentMethod>>({
    schema: paymentRules,
    labels: namespace,
    values: { way: ways[0] ?? PaymentMethod.CreditCard, fullName: '' },
    keptAs: 'payment',
  })
  // `useWatch` would miss what a step back restores, and another way would be charged than the page shows.
  const [way, fullName] = form.watch(['way', 'fullName'])
  const { asksName, missing } = waysToPay[way]
  const application: PreSaleApplicationInput = {
    preSaleId,
    paymentMethod: way,
    fullName: asksName ? fullName.trim() : null,
    choices: chosen.map(toChoice).map(({ count, ...choice }) => choice),
    purchaseCountChoices: chosen.map(({ count }) => ({ count })),
    ...(kind === PreSaleType.FirstComeFirstServed && { isFirstComeFirstServed: true }),
  }

  // Kept with every change, so that a reload brings the choice back as any other way of leaving does.
  const draft = chosen.length ? JSON.stringify(application) : undefined
  useEffect(() => {
    void (draft ? setPreSaleApplication(JSON.parse(draft)) : removePreSaleApplication())
  }, [draft])

  const isPayable = ways.includes(way) && !missing(payer) && !(asksName && form.formState.errors.fullName)
  return { form, application, canSubmit: chosen.length > 0 && isPayable }
}
