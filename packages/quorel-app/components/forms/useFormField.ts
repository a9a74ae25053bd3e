import { get, useController, useFormContext, useFormState } from 'react-hook-form'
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

function useFieldError(name: string) {
  const { control } = useFormContext()
  const { errors } = useFormState({ control, name, exact: true })
  const message = findMessage(get(errors, name))
  return message === undefined ? undefined : { message }
}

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
