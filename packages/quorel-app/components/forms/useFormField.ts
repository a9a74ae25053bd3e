import { createContext, use, useCallback, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { get, useController, useFormContext } from 'react-hook-form'
import { useTranslator } from '#/i18n/useTranslator'
import { addMessagePlace } from '#/i18n/validation/messagePlaces'
import { useFormFrame } from './Form'
import type { Blank } from './requiredMarks'

interface ErrorNode {
  message?: string
}

// A field that holds a list or a record shows the first failure inside it.
function findMessage(node: unknown): string | undefined {
  if (typeof node !== 'object' || !node) return undefined
  const { message } = node as ErrorNode
  if (typeof message === 'string') return message
  for (const [key, child] of Object.entries(node)) {
    const found = key === 'ref' ? undefined : findMessage(child)
    if (found !== undefined) return found
  }
}

/** The texts of a form's fields by key. A title that a screen lacks is the label of the field's rule. */
export function useFieldTexts() {
  const { namespace } = useFormFrame()
  const { t } = useTranslator(namespace)
  return (key: string) => t([key, `label:${namespace}.${key.replace(/Title$/, '')}`] as string[], '')
}

/** Opens the folded part around a field, whose message nobody would see. */
export const UnfoldContext = createContext(() => {})

/**
 * What is wrong with a field. Whoever asks draws it: what no field on screen draws is told as a message. It draws its
 * field again only when the message changes: a check of several fields is told to all of them.
 */
function useFieldError(name: string, read = findMessage, isDrawn = true) {
  const { getFieldState, setError, subscribe } = useFormContext()
  const [message, setMessage] = useState<string>()
  const unfold = use(UnfoldContext)
  useLayoutEffect(() => (isDrawn ? addMessagePlace(setError, name) : undefined), [setError, name, isDrawn])
  useLayoutEffect(() => {
    if (message !== undefined) unfold()
  }, [message, unfold])
  useLayoutEffect(() => {
    setMessage(read(getFieldState(name).error))
    return subscribe({
      formState: { errors: true },
      callback: ({ errors }) => setMessage(read(get(errors, name))),
    })
  }, [getFieldState, subscribe, name, read])
  return message === undefined ? undefined : { message }
}

function ownMessage(node: unknown) {
  const group = node as (ErrorNode & { root?: ErrorNode }) | undefined
  return group?.message ?? group?.root?.message
}

/** What is wrong with a list or a group as a whole, whose fields show their own failures. */
export const useGroupError = (name: string) => useFieldError(name, ownMessage)

/** For inputs that keep their own value. One without room for a message turns red alone. */
export function useInputField(name: string, hasRoom?: boolean) {
  const { register } = useFormContext()
  return { ...register(name), t: useFieldTexts(), error: useFieldError(name, undefined, hasRoom) }
}

/** For inputs that are given their value. */
export function useValueField(name: string) {
  const { control } = useFormContext()
  const { field } = useController({ name, control })
  return { field, t: useFieldTexts(), error: useFieldError(name) }
}

const unmarked = { isRequired: () => false, add: () => () => {} }

/** The sign of a field that can't stay empty, in a form that marks them. */
export function useRequiredMark(name: string, blank: Blank) {
  const { marks = unmarked } = useFormFrame()
  const { t } = useTranslator()
  const add = useCallback((onChange: () => void) => marks.add(name, blank, onChange), [marks, name, blank])
  const display = useSyncExternalStore(add, () => marks.isRequired(name))
  return { display, label: t('labelRequired') }
}
