import { useFormContext, useWatch } from 'react-hook-form'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { paymentMethods, type WayToPay, waysToPay } from './waysToPay'

/** The fields of a form in which a way to pay is chosen. */
export interface PaymentValues<Way extends WayToPay = WayToPay> {
  way: Way
  /** Who will pay, for the ways that ask. */
  fullName: string
}

export const paymentRules: SchemaBuilder = (joi) => ({
  way: joi.string(),
  fullName: joi
    .string()
    .trim()
    .when('way', {
      is: joi.valid(...paymentMethods.filter((way) => waysToPay[way].asksName)),
      otherwise: joi.allow(''),
    }),
})

/** For the section around the ways: the chosen one, and how to choose another. A name starts as the account's. */
export function useChosenWay(accountName: string) {
  const { control, setValue, trigger } = useFormContext<PaymentValues>()
  const chosen = useWatch({ control, name: 'way' })

  function choose(way: WayToPay) {
    setValue('way', way, { shouldDirty: true })
    if (waysToPay[way].asksName) setValue('fullName', accountName, { shouldDirty: true })
    void trigger(['way', 'fullName'])
  }

  return { chosen, choose }
}
