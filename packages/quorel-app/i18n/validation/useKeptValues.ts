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

/** What was left while it was being sent, with what has arrived by the end of that. */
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
    const own = {
      visit: presentVisit(),
      /** What this form has kept or found. Another visit may have kept something newer. */
      latest: undefined as Kept<Values> | undefined,
      /** Until then there may be something to come back. */
      hasRecalled: false,
      hasGone: false,
      sending: undefined as Promise<unknown> | undefined,
      arrived: undefined as unknown,
      /** The sending during which its author has come back. */
      earlier: undefined as Promise<unknown> | undefined,
      isTyped() {
        const mine = form.getValues()
        return !isSame(mine, known.values) && !(known.arrived && isSame(mine, known.arrived))
      },
      // Also once the page is gone.
      keep() {
        // Whoever is back has it all in another form.
        if (own.hasGone && memory.recall() !== own.latest) return
        const { visit, sending } = own
        const { values: before, clashes } = known
        if (own.isTyped()) {
          const [mine, ...sent] = [form.getValues(), ...known.sent].map((values) =>
            withoutSecrets(form, values),
          )
          own.latest = { before, mine: mine!, visit, clashes: [...clashes], sent }
          if (sending) onTheirWay.set(own.latest, sending)
          memory.remember(own.latest)
        } else if (own.hasRecalled && memory.recall() === own.latest) memory.remember(undefined)
      },
      /** These have arrived. An emptied form holds them no more. */
      forget(sent: unknown = structuredClone(form.getValues()), isEmptied?: boolean) {
        own.arrived = sent
        own.sending = undefined
        known.arrived = isEmptied ? undefined : sent
        own.keep()
        keepWhileHidden()
      },
      during(send: () => Promise<undefined>) {
        // What had arrived is on its way once more.
        own.arrived = known.arrived = undefined
        const sending = send()
        own.sending = sending.catch(() => undefined).then(() => own.arrived)
        return sending
      },
    }
    return own
  }, [form, known, memory])

  const recall = useEffectEvent(() => {
    entry.hasRecalled = true
    const kept = memory.recall()
    entry.latest = kept
    if (!kept || entry.isTyped() || (!keptAs && kept.visit === entry.visit)) return
    const { values, clashes } = joinValues({ ...kept, stored: known.values as Values }, whole)
    known.clashes.push(...(kept.clashes ?? []), ...clashes)
    known.sent.push(...(kept.sent ?? []))
    form.reset(values, { keepDefaultValues: true })
    entry.earlier = entry.sending = creates ? onTheirWay.get(kept) : undefined
    if (entry.earlier) entry.keep()
  })

  useLayoutEffect(() => {
    entry.visit = presentVisit()
    entry.hasGone = false
    const remove = addEntry(entry)
    return () => {
      remove()
      entry.keep()
      entry.hasGone = true
    }
  }, [entry])
  useLayoutEffect(() => {
    if (isReady && !entry.hasRecalled) recall()
  }, [entry, isReady])
  return entry
}
