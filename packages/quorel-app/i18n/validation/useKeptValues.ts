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
  // A release before this one kept neither.
  /** Of these the user doesn't know yet. */
  clashes?: string[]
  /** What may have been stored all the same. */
  sent?: Values[]
}

/** What was left while it was being sent, until that has ended. */
const onTheirWay = new WeakMap<object, Promise<unknown>>()

interface Options {
  keptAs?: string | null
  labels?: string
  /** The record with which it is compared has come. */
  isReady: boolean
  /** What is sent twice is made twice. */
  creates: boolean
  whole?: readonly (readonly string[])[]
}

/** Told apart also from those before a reload. */
const presentVisit = () => `${performance.timeOrigin} ${appHistory.getVisit()}`

const secrets = /password$|^cc-|^one-time-code$/

/** No password, code or card outlives its form. */
function withoutSecrets<Values extends FieldValues>({ control }: UseFormReturn<Values>, values: Values) {
  const isSecret = (name: string) => secrets.test(inputOf(control, name)?.autocomplete ?? '')
  return Object.fromEntries(
    Object.entries(values).map(([name, value]) => [name, isSecret(name) ? '' : value]),
  ) as Values
}

/** Keeps what was entered in a form for a step back to its page. `known` holds what the form was filled with. */
export function useKeptValues<Values extends FieldValues>(
  form: UseFormReturn<Values>,
  known: { values?: unknown; arrived?: unknown; clashes: string[]; sent: Values[] },
  { keptAs, labels, isReady, creates, whole }: Options,
) {
  const name = keptAs ?? `${labels} ${Object.keys(known.values ?? {})}`
  const memory = useVisitMemory<Kept<Values> | undefined>(keptAs === null ? null : `form ${name}`)
  const entry = useMemo(() => {
    /** What this form has kept or found. Another visit may have kept something newer. */
    let latest: Kept<Values> | undefined
    const own = {
      visit: presentVisit(),
      /** Until then there may be something to come back. */
      hasRecalled: false,
      sending: undefined as Promise<unknown> | undefined,
      isTyped() {
        const mine = form.getValues()
        return !isSame(mine, known.values) && !(known.arrived && isSame(mine, known.arrived))
      },
      // Also once the page is gone.
      keep() {
        const { visit, sending } = own
        const { values: before, clashes } = known
        if (own.isTyped()) {
          const [mine, ...sent] = [form.getValues(), ...known.sent].map((values) =>
            withoutSecrets(form, values),
          )
          latest = { before, mine: mine!, visit, clashes: [...clashes], sent }
          if (sending) onTheirWay.set(latest, sending)
          memory.remember(latest)
        } else if (own.hasRecalled && memory.recall() === latest) memory.remember(undefined)
      },
      /** These have arrived. */
      forget(sent: unknown = structuredClone(form.getValues())) {
        known.arrived = sent
        own.keep()
        keepWhileHidden()
      },
      find() {
        latest = memory.recall()
        return latest
      },
      /** Whoever comes back meanwhile finds an empty form, and in it what they had entered if this fails. */
      async during(send: () => Promise<undefined>) {
        const sending = send().finally(() => {
          own.sending = undefined
        })
        own.sending = sending.catch(() => undefined)
        return sending
      },
    }
    return own
  }, [form, known, memory])

  const recall = useEffectEvent(() => {
    entry.hasRecalled = true
    const kept = entry.find()
    if (!kept || entry.isTyped() || (!keptAs && kept.visit === entry.visit)) return
    const { values, clashes } = joinValues({ ...kept, stored: known.values as Values }, whole)
    known.clashes.push(...(kept.clashes ?? []), ...clashes)
    known.sent.push(...(kept.sent ?? []))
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
    const sending = creates && onTheirWay.get(entry.find() ?? {})
    if (!sending) return recall()
    let isGone = false
    void sending.then(() => isGone || recall())
    return () => {
      isGone = true
    }
  }, [entry, isReady, creates])
  return entry
}
