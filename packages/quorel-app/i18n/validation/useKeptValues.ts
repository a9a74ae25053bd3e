import { useEffectEvent, useLayoutEffect, useMemo } from 'react'
import type { FieldValues, UseFormReturn } from 'react-hook-form'
import { appHistory } from '#/shell/navigation/history'
import { addEntry, keepWhileHidden } from '#/shell/navigation/reloadGuard'
import { useVisitMemory } from '#/shell/navigation/useVisitState'
import { inputOf } from './formInternals'
import { isSame, joinValues } from './joinValues'

interface Kept<Values> {
  before: unknown
  mine: Values
  visit: string
}

interface Options {
  keptAs?: string | null
  labels?: string
  /** The record with which it is compared has come. */
  isReady: boolean
  whole?: readonly (readonly string[])[]
}

/** Told apart also from those before a reload. */
const presentVisit = () => `${performance.timeOrigin} ${appHistory.getVisit()}`

const secrets = /password$|^cc-|^one-time-code$/

/** No password, code or card outlives its form. */
function withoutSecrets<Values extends FieldValues>({ control, getValues }: UseFormReturn<Values>) {
  const isSecret = (name: string) => secrets.test(inputOf(control, name)?.autocomplete ?? '')
  return Object.fromEntries(
    Object.entries(getValues()).map(([name, value]) => [name, isSecret(name) ? '' : value]),
  ) as Values
}

/** Keeps what was entered in a form for a step back to its page. `known` holds what the form was filled with. */
export function useKeptValues<Values extends FieldValues>(
  form: UseFormReturn<Values>,
  known: { values?: unknown; arrived?: unknown },
  { keptAs, labels, isReady, whole }: Options,
) {
  const name = keptAs ?? `${labels} ${Object.keys(known.values ?? {})}`
  const memory = useVisitMemory<Kept<Values> | undefined>(keptAs === null ? null : `form ${name}`)
  const entry = useMemo(() => {
    const own = {
      visit: presentVisit(),
      /** Until then there may be something to come back. */
      hasRecalled: false,
      isTyped() {
        const mine = form.getValues()
        return !isSame(mine, known.values) && !(known.arrived && isSame(mine, known.arrived))
      },
      // Also once the page is gone.
      keep() {
        const { visit } = own
        if (own.isTyped()) memory.remember({ before: known.values, mine: withoutSecrets(form), visit })
        else if (own.hasRecalled) memory.remember(undefined)
      },
      /** These have arrived. */
      forget(sent: unknown = structuredClone(form.getValues())) {
        known.arrived = sent
        own.keep()
        keepWhileHidden()
      },
    }
    return own
  }, [form, known, memory])

  const recall = useEffectEvent(() => {
    const kept = memory.recall()
    if (!kept || entry.isTyped() || (!keptAs && kept.visit === entry.visit)) return
    const { values } = joinValues({ ...kept, stored: known.values as Values }, whole)
    form.reset(values, { keepDefaultValues: true })
  })

  useLayoutEffect(() => {
    entry.visit = presentVisit()
    const remove = addEntry(entry)
    return () => {
      remove()
      entry.keep()
    }
  }, [entry])
  useLayoutEffect(() => {
    if (!isReady || entry.hasRecalled) return
    entry.hasRecalled = true
    recall()
  }, [entry, isReady])
  return entry
}
