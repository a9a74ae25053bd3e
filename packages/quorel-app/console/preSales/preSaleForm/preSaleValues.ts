import { PreSaleType } from '#/api/enumerations/pre-sales'
import type { ConsolePreSaleEditFragment as Stored } from '#/api/fragments/pre-sales.generated'
import { paymentMethods } from '#/components/payment/waysToPay'
import { type Moment, toInstant } from '#/console/shared/moments'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { PaymentMethod } from '#/schema/types.generated'
import { preSaleRows } from './preSaleRows'

type PaymentChoice = PaymentMethod | 'both'

export const paymentChoices: PaymentChoice[] = ['both', ...paymentMethods]

export interface PreSaleValues {
  title: string
  description: string
  note: string
  purchasableCount?: number | ''
  maxChoice?: number
  applicationStartedAt?: Moment
  applicationEndedAt?: Moment
  resultNoticedAt?: Moment
  paymentMethods: PaymentChoice
  purchasableStartedAt: Moment
  purchasableEndedAt: Moment
  isPublished: boolean
  startedAt: Moment
  endedAt: Moment
}

export const preSaleSchema =
  (type: PreSaleType, isEdit: boolean): SchemaBuilder =>
  (joi) => {
    const rules = {
      line: joi.string().max(30),
      text: joi.paragraphs().max(5000),
      count: joi.number().integer().min(0).max(8).empty(''),
      maxChoice: joi.number(),
      moment: joi.date().empty(joi.valid(null, '')),
      payment: joi.string().optional(),
      switch: joi.boolean(),
    }
    // What can't be changed must not hold the form back.
    return Object.fromEntries(
      preSaleRows[type].map(({ name, control, locked }) => [
        name,
        isEdit && locked ? joi.any().optional() : rules[control],
      ]),
    )
  }

export const toPaymentMethodChoice = (methods?: readonly PaymentMethod[] | null) =>
  (methods?.length === 1 ? methods[0] : 'both') as PaymentChoice

const termsOf = (type: PreSaleType, stored: Partial<Stored>) =>
  type === PreSaleType.Lottery ? stored.lottery : stored.firstComeFirstServed

const blanks = { line: '', text: '', count: '', maxChoice: 1, moment: null, payment: 'both', switch: false }

/** The values of a kind's rows: those of a new pre-sale where none is given. */
export function toPreSaleValues(type: PreSaleType, stored: Partial<Stored> = {}) {
  const known: Record<string, unknown> = {
    ...stored,
    ...termsOf(type, stored),
    paymentMethods: toPaymentMethodChoice(stored.paymentMethods),
  }
  // Without a number fans have three wishes.
  if (stored.lottery) known.maxChoice ||= 3
  const entries = preSaleRows[type].map(({ name, control }) => [name, known[name] ?? blanks[control]])
  return Object.fromEntries(entries) as PreSaleValues
}

/** A `stored` pre-sale keeps its tickets and its limit. */
export function toPreSaleInput(type: PreSaleType, values: PreSaleValues, stored?: Stored) {
  const terms = {
    purchasableCount: stored ? termsOf(type, stored)?.purchasableCount : Number(values.purchasableCount),
    purchasableStartedAt: toInstant(values.purchasableStartedAt),
    purchasableEndedAt: toInstant(values.purchasableEndedAt),
  }
  const lottery = {
    ...terms,
    maxChoice: values.maxChoice,
    applicationStartedAt: toInstant(values.applicationStartedAt),
    applicationEndedAt: toInstant(values.applicationEndedAt),
    resultNoticedAt: toInstant(values.resultNoticedAt),
  }
  return {
    title: values.title,
    description: values.description,
    note: values.note,
    isPublished: values.isPublished,
    startedAt: toInstant(values.startedAt),
    endedAt: toInstant(values.endedAt),
    paymentMethods: values.paymentMethods === 'both' ? paymentMethods : [values.paymentMethods],
    itemIds: stored?.itemIds ?? [],
    ...(type === PreSaleType.Lottery ? { lottery } : { firstComeFirstServed: terms }),
  }
}
