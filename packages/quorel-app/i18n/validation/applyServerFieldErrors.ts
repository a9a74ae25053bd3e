import type { FieldPath, FieldValues, UseFormSetError } from 'react-hook-form'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { translateMessage } from './fieldTexts'
import { messagePlaceOf } from './messagePlaces'

/** Shows what the service found wrong at the fields; what no field on screen can show goes to `fallback`. */
export function applyServerFieldErrors<Values extends FieldValues>(
  error: unknown,
  setError: UseFormSetError<Values>,
  fallback: (error: unknown) => void,
) {
  const { details, code, userMessage } = serviceFailure(error)
  const isGone = code === 'NOT_FOUND' && !userMessage
  if (!details.length) return fallback(isGone ? translateMessage('record.gone') : error)

  const homeless = new Set<unknown>()
  for (const { path, type, message } of details) {
    const name = message && messagePlaceOf(setError, path ?? [])
    if (name) setError(name as FieldPath<Values>, { type, message })
    else homeless.add(message || error)
  }
  for (const told of homeless) fallback(told)
}
