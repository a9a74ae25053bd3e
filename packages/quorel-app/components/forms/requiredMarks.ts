import { useEffect, useState } from 'react'
import { type FieldValues, set } from 'react-hook-form'
import { startOf } from '#/i18n/validation/formInternals'
import type { ValidatedForm } from '#/i18n/validation/useValidatedForm'

export type RequiredMarks = ReturnType<typeof createRequiredMarks>

/** What an empty field holds. What is chosen can't be emptied: it is needed where nothing is chosen at the start. */
export type Blank = '' | null | 'start'

// `undefined` stands for a stored file that stays, which can be taken off all the same.
const isBlank = (value: unknown) => value === null || value === ''

/** Knows which fields can't stay empty, by trying them so. */
function createRequiredMarks<Values extends FieldValues>(form: ValidatedForm<Values>) {
  const blanks = new Map<string, Blank>()
  const listeners = new Set<() => void>()
  let required: string[] = []

  function renew() {
    const values = structuredClone(form.getValues())
    for (const [name, blank] of blanks) {
      const start = startOf(form.control, name)
      set(values, name, isBlank(start) || blank === 'start' ? start : blank)
    }
    required = form.findFailures(values).map(({ path }) => path.join('.'))
    for (const tell of listeners) tell()
  }

  let isDue = false
  const renewSoon = () => {
    if (isDue) return
    isDue = true
    queueMicrotask(() => {
      isDue = false
      renew()
    })
  }

  return {
    isRequired: (name: string) => required.some((path) => `${path}.`.startsWith(`${name}.`)),
    /** Follows the switches and choices of the form: what is typed makes no other field needed. */
    follow: () =>
      form.subscribe({
        formState: { values: true },
        callback: ({ name }) => name && !blanks.has(name) && renewSoon(),
      }),
    add(name: string, blank: Blank, listener: () => void) {
      // A heading marks the field under it, which says itself how it is emptied.
      if (blank !== 'start' || !blanks.has(name)) blanks.set(name, blank)
      listeners.add(listener)
      renewSoon()
      return () => {
        blanks.delete(name)
        listeners.delete(listener)
      }
    },
  }
}

export function useRequiredMarks<Values extends FieldValues>(form: ValidatedForm<Values>, marked?: boolean) {
  const [marks] = useState(() => (marked ? createRequiredMarks(form) : undefined))
  useEffect(() => marks?.follow(), [marks])
  return marks
}
