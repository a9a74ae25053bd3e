import { useEffect } from 'react'
import type { UseFormReturn } from 'react-hook-form'
import { postalCodeLookupClient } from '#/shell/services/postalCodeLookupClient'
import { digitsOf } from '../digits'
import type { BusinessValues } from './businessValues'

const pause = 1000
const partsOfAnswer = [
  ['state', 'address1'],
  ['city', 'address2'],
  ['town', 'address3'],
] as const

/** Fills prefecture, city and town once the typing of a postal code pauses, unless they were changed since. */
export function useAddressLookup({ getValues, setValue, watch }: UseFormReturn<BusinessValues>) {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    let latest: BusinessValues | undefined

    async function lookUp(typed: BusinessValues) {
      const answer = await postalCodeLookupClient.search(digitsOf(typed.postalCode)).catch(() => undefined)
      if (typed !== latest || getValues('postalCode') !== typed.postalCode) return
      for (const [name, part] of partsOfAnswer) {
        const found = answer?.results?.[0]?.[part]
        if (found && getValues(name) === typed[name])
          setValue(name, found, { shouldDirty: true, shouldTouch: true, shouldValidate: true })
      }
    }

    // Only what the user does has a type: the code of a draft comes with its address.
    const typing = watch((_, { name, type }) => {
      if (name !== 'postalCode' || !type) return
      latest = { ...getValues() }
      clearTimeout(timer)
      timer = setTimeout(lookUp, pause, latest)
    })
    return () => {
      typing.unsubscribe()
      clearTimeout(timer)
      latest = undefined
    }
  }, [getValues, setValue, watch])
}
