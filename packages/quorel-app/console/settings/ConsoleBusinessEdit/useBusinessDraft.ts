import { useEffect } from 'react'
import type { UseFormReturn } from 'react-hook-form'
import { emptyBusiness, getInputBusiness, setInputBusiness } from '#/shell/device/preferences'
import { reportError } from '#/shell/services/crashReporting'
import type { BusinessValues } from './businessValues'

const names = Object.keys(emptyBusiness) as (keyof BusinessValues)[]

export const keepDraft = (values: BusinessValues) =>
  setInputBusiness({ ...values, birthday: values.birthday ?? '' }).catch((error) =>
    reportError(error, 'keepDraft'),
  )

/**
 * Fills the empty fields with what was typed last time, and from then on keeps every change. Nothing is
 * written when the form goes: that may be a sign-out, which has just emptied the device.
 */
export function useBusinessDraft({ getValues, setValue, watch }: UseFormReturn<BusinessValues>) {
  useEffect(() => {
    let isLeft = false
    let keeping: { unsubscribe: () => void } | undefined
    void getInputBusiness().then((draft) => {
      if (isLeft) return
      for (const name of names) {
        const value = draft?.[name]
        if (value && typeof value === 'string' && !getValues(name))
          setValue(name, value, { shouldValidate: true })
      }
      keeping = watch(() => keepDraft(getValues()))
    })
    return () => {
      isLeft = true
      keeping?.unsubscribe()
    }
  }, [getValues, setValue, watch])
}
