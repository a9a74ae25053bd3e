import { useLayoutEffect, useState } from 'react'
import { get, useController, useFormContext } from 'react-hook-form'
import { useTranslator } from '#/i18n/useTranslator'
import { useFormFrame } from './Form'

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

/** Draws its field again only when the message changes: a check of several fields is told to all of them. */
function useFieldError(name: string, read = findMessage) {
  const { getFieldState, subscribe } = useFormContext()
  const [message, setMessage] = useState<string>()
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

/** For inputs that keep their own value. */
export function useInputField(name: string) {
  const { register } = useFormContext()
  return { ...register(name), t: useFieldTexts(), error: useFieldError(name) }
}

/** For inputs that are given their value. */
export function useValueField(name: string) {
  const { control } = useFormContext()
  const { field } = useController({ name, control })
  return { field, t: useFieldTexts(), error: useFieldError(name) }
}
