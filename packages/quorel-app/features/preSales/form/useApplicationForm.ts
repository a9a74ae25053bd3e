import { useEffect } from 'react'
import { useWatch } from 'react-hook-form'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import { useFormFrame } from '#/components/forms/Form'
import { useTranslator } from '#/i18n/useTranslator'
import { useValidatedForm } from '#/i18n/validation/useValidatedForm'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import {
  type PreSaleApplicationInput,
  removePreSaleApplication,
  setPreSaleApplication,
} from '#/shell/device/preferences'
import { type Chosen, toChoice } from '../tickets'

export type PaymentValues = Pick<PreSaleApplicationInput, 'paymentMethod'> & { fullName: string }

type DetailNamespace = 'firstComeFirstServedDetail' | 'lotteryDetail'

/** The parts of a sale's form read the texts of the form around them. */
export const useFormTexts = () => useTranslator(useFormFrame().namespace as DetailNamespace)

const paymentSchema: SchemaBuilder = (joi) => ({
  paymentMethod: joi.string(),
  fullName: joi
    .string()
    .trim()
    .when('paymentMethod', { is: 'konbini', otherwise: joi.allow('') }),
})

interface Options {
  kind: PreSaleType
  namespace: DetailNamespace
  preSaleId: string
  methods: readonly PaymentValues['paymentMethod'][]
  hasCard: boolean
  /** The filled slots. */
  chosen: readonly Chosen[]
}

/** The payment fields of a sale's page, and the application that they make with the slots. */
export function useApplicationForm({ kind, namespace, preSaleId, methods, hasCard, chosen }: Options) {
  const form = useValidatedForm<PaymentValues>({
    schema: paymentSchema,
    labels: namespace,
    values: { paymentMethod: methods[0] ?? 'credit_card', fullName: '' },
    keptAs: 'payment',
  })
  const [paymentMethod, fullName] = useWatch({ control: form.control, name: ['paymentMethod', 'fullName'] })
  const isKonbini = paymentMethod === 'konbini'
  const application: PreSaleApplicationInput = {
    preSaleId,
    paymentMethod,
    fullName: isKonbini ? fullName.trim() : null,
    choices: chosen.map(toChoice).map(({ count, ...choice }) => choice),
    purchaseCountChoices: chosen.map(({ count }) => ({ count })),
    ...(kind === PreSaleType.FirstComeFirstServed && { isFirstComeFirstServed: true }),
  }

  // Kept with every change, so that a reload brings the choice back as any other way of leaving does.
  const draft = chosen.length ? JSON.stringify(application) : undefined
  useEffect(() => {
    void (draft ? setPreSaleApplication(JSON.parse(draft)) : removePreSaleApplication())
  }, [draft])

  const isPayable = methods.includes(paymentMethod) && (isKonbini ? !form.formState.errors.fullName : hasCard)
  return { form, application, canSubmit: chosen.length > 0 && isPayable }
}
