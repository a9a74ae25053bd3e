import type { FieldPath, FieldValues, UseFormSetError } from 'react-hook-form'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { translateMessage } from './fieldTexts'

type SetError = (name: string, error: { type: string; message: string }) => void

/** Tells by a form's error setter whether the form has a field of a name. */
export const fieldsOfForms = new WeakMap<object, (name: string) => boolean>()

/** Shows what the service found wrong at the fields; everything without a field goes to `fallback`. */
export function applyServerFieldErrors<Values extends FieldValues>(
  error: unknown,
  setError: UseFormSetError<Values>,
  fallback: (error: unknown) => void,
) {
  const { details, code, userMessage } = serviceFailure(error)
  const isGone = code === 'NOT_FOUND' && !userMessage
  if (!details.length) return fallback(isGone ? translateMessage('record.gone') : error)

  const hasField = fieldsOfForms.get(setError) ?? (() => true)
  for (const { path, type, message } of details) {
    // One input may stand for a whole group, so every level gets the error.
    const names = (path ?? []).map((_, index) => path.slice(0, index + 1).join('.'))
    for (const name of names) (setError as SetError)(name as FieldPath<Values>, { type, message })
    if (!names.some(hasField)) fallback(message || error)
  }
}
