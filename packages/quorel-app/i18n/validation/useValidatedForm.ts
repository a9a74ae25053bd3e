import { useEffect, useRef, useState } from 'react'
import { type FieldValues, get, type UseFormProps, type UseFormReturn, useForm } from 'react-hook-form'
import { useOwnErrors } from '../messages'
import { i18n } from '../translations'
import { fieldsOfForms } from './applyServerFieldErrors'
import { type Failure, type SchemaBuilder, toFieldErrors, validate } from './validate'

export type ValidatedFormOptions<Values extends FieldValues> = UseFormProps<Values> & {
  schema: SchemaBuilder
  /** The form whose `label` texts name the fields, where the rules don't. */
  labels?: string
  /** What a refused submit says in place of the failures. */
  refusal?: string
  /** A letter is shown first, and checked after that. */
  checksLater?: boolean
}

/** One field's failure is told as it is, several as one. */
const summarise = (failures: Failure[]) =>
  new Set(failures.map(({ path }) => path[0])).size > 1 ? i18n.t('formError') : failures[0]?.message

const nextTask = () => new Promise((resolve) => setTimeout(resolve))

const written = (value: unknown) => JSON.stringify(value)

const withValue = (group: FieldValues, [key, ...rest]: string[], value: unknown): unknown =>
  key
    ? Object.assign(Array.isArray(group) ? [...group] : { ...group }, {
        [key]: withValue(group?.[key], rest, value),
      })
    : value

/** A list whose rows the user changed counts as one touched field: refilled row by row, a removed one would return. */
function useRefill<Values extends FieldValues>(stored?: Values, form?: UseFormReturn<Values>) {
  const [last, setLast] = useState({ stored, values: stored })
  if (written(stored) === written(last.stored)) return last.values
  let values = stored
  if (values && form && last.stored)
    for (const name of form.control._names.array) {
      const rows = get(form.getValues(), name) as unknown[] | undefined
      if (written(rows) !== written(get(last.stored, name)))
        values = withValue(values, name.split('.'), [...(rows ?? [])]) as Values
    }
  setLast({ stored, values })
  return values
}

/** The form behind every input screen: it checks on every change and says once why a submit failed. */
export function useValidatedForm<Values extends FieldValues>({
  schema,
  labels,
  refusal,
  checksLater,
  values,
  ...options
}: ValidatedFormOptions<Values>): UseFormReturn<Values> {
  const { showError, withdrawErrors } = useOwnErrors()
  const found = useRef<Failure[]>([])
  const made = useRef<UseFormReturn<Values>>(undefined)
  function check(entered: Values) {
    const { values: converted, failures } = validate(schema, entered, labels)
    found.current = failures
    return { values: converted, errors: toFieldErrors(failures) }
  }
  const form = useForm<Values>({
    values: useRefill(values, made.current),
    mode: 'onChange',
    reValidateMode: 'onChange',
    resolver: checksLater ? (entered) => nextTask().then(() => check(entered)) : check,
    resetOptions: { keepDirtyValues: true, keepDirty: true, keepErrors: true },
    ...options,
  })

  made.current = form

  const { control, setError } = form
  useEffect(() => {
    fieldsOfForms.set(setError, (name) => !!get(control._fields, `${name}._f`))
  }, [control, setError])

  return {
    ...form,
    // What is kept for a changed record goes when the screen itself empties the form.
    reset: (values, keep) =>
      form.reset(values, { keepDirtyValues: false, keepDirty: false, keepErrors: false, ...keep }),
    handleSubmit: (onValid, onInvalid) =>
      form.handleSubmit(
        (values, event) => {
          withdrawErrors()
          return onValid(values, event)
        },
        (errors, event) => {
          withdrawErrors()
          const message = found.current.length ? (refusal ?? summarise(found.current)) : undefined
          if (message) showError(message)
          return onInvalid?.(errors, event)
        },
      ),
  }
}
