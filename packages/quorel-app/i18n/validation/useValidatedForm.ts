import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import {
  type DefaultValues,
  type FieldValues,
  get,
  type KeepStateOptions,
  type Path,
  type UseFormProps,
  type UseFormReset,
  type UseFormReturn,
  useForm,
} from 'react-hook-form'
import { LateSuccess } from '#/shell/data/nothingToTell'
import { serviceFailure } from '#/shell/data/serviceFailure'
import type { Loaded } from '#/shell/data/useLoaded'
import { isSamePerson } from '#/shell/navigation/visitMemory'
import { useCurrentUser } from '#/shell/session/session'
import { shownSession } from '#/shell/session/shownSession'
import { useOwnMessages } from '../messages'
import { i18n } from '../translations'
import { whenComposed } from './composition'
import { translateMessage } from './fieldTexts'
import { inputOf, renewValidity } from './formInternals'
import { isSame, joinValues } from './joinValues'
import { messagePlaceOf } from './messagePlaces'
import { useKeptValues } from './useKeptValues'
import { type Failure, type SchemaBuilder, toFieldErrors, validate } from './validate'

export type ValidatedFormOptions<Values extends FieldValues> = UseFormProps<Values> & {
  schema: SchemaBuilder
  /** What `values` were read from. It is read again before the form is sent. */
  record?: Loaded<unknown>
  /** Fields that only make sense together, such as those of an address. */
  whole?: readonly (readonly string[])[]
  /** The form whose `label` texts name the fields, where the rules don't. */
  labels?: string
  /** What a refused submit says in place of the failures. */
  refusal?: string
  /** A letter is shown first, and checked after that. */
  checksLater?: boolean
  /** For a stored record that must be whole: what breaks a rule in it is said at its field from the start. */
  tellsFaults?: boolean
  /**
   * What was entered is there again after a step back to the page. With a name of its own it is so too when the form
   * alone had gone, as for a next step; with null never, as for a choice that closing it takes back.
   */
  keptAs?: string | null
}

/** Its `reset()` leaves what was entered since the form was sent. */
export type ValidatedForm<Values extends FieldValues> = UseFormReturn<Values> & {
  /** Sent now, the form would replace a record that the user hasn't seen. Without a record it is nothing. */
  awaitsRecord?: boolean
  /** What would be wrong with other values than the present ones. */
  findFailures: (values: Values) => Failure[]
  /** What was entered has arrived, so a step back doesn't bring it again. A form without `keptAs` finds that out. */
  forget: () => void
  /** The end of a sending during which its author has left and come back. */
  resume: () => Promise<void> | undefined
}

/** One field's failure is told as it is, several as one, and those that no field shows in their own words. */
function summarise(failures: Failure[], setError: object, refusal?: string) {
  const homeless = failures.filter(({ path }) => !messagePlaceOf(setError, path))
  if (homeless.length) return [...new Set(homeless.map(({ message }) => message))].join('\n')
  if (refusal) return refusal
  return new Set(failures.map(({ path }) => path[0])).size > 1 ? i18n.t('formError') : failures[0]?.message
}

const isFilled = (value: unknown) => value !== undefined && value !== null && value !== ''

/** A field may become wrong, or right again, by what another one says. What is still empty isn't blamed yet. */
function tellOthers<Values extends FieldValues>(
  { getFieldState, getValues, setError, clearErrors }: UseFormReturn<Values>,
  before: Failure[],
  now: Failure[],
) {
  const read = (failures: Failure[]) =>
    new Map(failures.toReversed().map((failure) => [failure.path.join('.') as Path<Values>, failure]))
  const [known, found] = [read(before), read(now)]
  for (const [name, { type, message }] of found) {
    const shown = getFieldState(name).error?.message
    const isNew = !known.has(name) && isFilled(get(getValues(), name))
    if (shown !== message && (isNew || (shown && shown === known.get(name)?.message)))
      setError(name, { type, message })
  }
  for (const [name, { message }] of known)
    if (!found.has(name) && getFieldState(name).error?.message === message) clearErrors(name)
}

const nextTask = () => new Promise((resolve) => setTimeout(resolve))

/** What was typed behind a text that is on its way belongs to the next one. */
const typedSince = (sent: unknown, now: unknown) =>
  typeof sent === 'string' && typeof now === 'string' && now.startsWith(sent)
    ? now.slice(sent.length).trimStart()
    : now

const asItWas = { keepErrors: true, keepTouched: true, keepIsSubmitted: true, keepSubmitCount: true }

/** Keeps a form up to date with its record. */
function useRecord<Values extends FieldValues>(
  form: UseFormReturn<Values>,
  { values: stored, record, whole, keptAs, labels, defaultValues, schema }: ValidatedFormOptions<Values>,
  showError: (error: string) => void,
) {
  const [known] = useState(() => ({
    values: stored ?? defaultValues,
    /** Before the record has come, the user can't have changed anything of it. */
    isRecord: record?.status === 'ready',
    sent: [] as Values[],
    clashes: [] as string[],
    /** What has been sent for good. */
    arrived: undefined as unknown,
  }))
  const { user } = useCurrentUser()
  const [owner] = useState(user)
  const latest = useRef(record)

  useLayoutEffect(() => {
    latest.current = record
    // Until it goes, the page of somebody who was signed out has asked anew, and knows what a visitor does: nothing.
    const isOrphaned = shownSession.isEnding || !isSamePerson(owner, user)
    if (!stored || isOrphaned) return
    const { isRecord, sent } = known
    known.isRecord = record?.status === 'ready'
    if (isSame(stored, known.values)) return
    const mine = form.getValues()
    const { values, clashes } = joinValues(
      { before: known.values, mine, made: validate(schema, mine).values, stored, sent },
      // What comes late completes what was typed meanwhile.
      isRecord ? whole : [],
    )
    if (isRecord) known.clashes.push(...clashes)
    known.values = stored
    known.sent = []
    if (!isSame(values, mine)) form.reset(values, { ...asItWas, keepFieldsRef: true })
    // Only what differs from the record counts as changed.
    form.reset(stored, { ...asItWas, keepValues: true })
    renewValidity(form.control)
  })

  const entry = useKeptValues(form, known, {
    keptAs,
    labels,
    whole,
    isReady: !record || record.status === 'ready',
    creates: !record,
  })

  /** Says at its field what somebody else has stored there. Another try replaces it. */
  function tellClash(name: string) {
    // What stands behind a choice or a switch is no text for people.
    const isText = ['text', 'tel', 'textarea'].includes(inputOf(form.control, name)?.type ?? '')
    const value = isText ? String(get(known.values, name) ?? '') : ''
    const message = translateMessage(value ? 'record.changedTo' : 'record.changed', { value })
    form.setError(name as Path<Values>, { type: 'changed', message })
  }

  return {
    /** Reads the record again. `false` says that the user must look at the form first. */
    async isUpToDate() {
      if (!latest.current) return true
      const answer = latest.current.status === 'ready' && latest.current.askAgain?.()
      const isGone = await Promise.resolve(answer).then(
        () => false,
        (error) => serviceFailure(error).code === 'NOT_FOUND' || Promise.reject(error),
      )
      // The form takes the new record once it is drawn.
      await nextTask()
      if (isGone || latest.current.status === 'missing') {
        showError(translateMessage('record.gone'))
        return false
      }
      const clashes = new Set(
        known.clashes.filter((name) => !isSame(get(form.getValues(), name), get(known.values, name))),
      )
      known.clashes = []
      if (!clashes.size) return true
      for (const name of clashes) tellClash(name)
      renewValidity(form.control, true)
      showError(translateMessage('record.clash'))
      return false
    },
    onSend(made: Values) {
      const typed = structuredClone(form.getValues())
      known.sent.push(typed, made)
      return typed
    },
    entry,
    onReset(values?: unknown) {
      if (values) known.values = values as Values
      Object.assign(known, { sent: [], clashes: [] })
    },
  }
}

/** The form behind every input screen: it checks on every change and says once why a submit failed. */
export function useValidatedForm<Values extends FieldValues>({
  schema,
  labels,
  refusal,
  checksLater,
  tellsFaults,
  keptAs,
  values,
  record,
  whole,
  ...options
}: ValidatedFormOptions<Values>): ValidatedForm<Values> {
  const { showError, withdraw } = useOwnMessages()
  const found = useRef<Failure[]>(undefined)
  function check(entered: Values) {
    const { values: converted, failures } = validate(schema, entered, labels)
    const before = found.current
    found.current = failures
    if (before) queueMicrotask(() => tellOthers(form, before, failures))
    return { values: converted, errors: toFieldErrors(failures) }
  }
  const findFailures = (entered: Values) => validate(schema, entered, labels).failures
  const latest = useRef(findFailures)
  useLayoutEffect(() => {
    latest.current = findFailures
  })
  const [first] = useState(values)
  const form = useForm<Values>({
    mode: 'onChange',
    reValidateMode: 'onChange',
    resolver: checksLater ? (entered) => nextTask().then(() => check(entered)) : check,
    ...options,
    defaultValues: (first as DefaultValues<Values>) ?? options.defaultValues,
  })
  const { isUpToDate, onSend, onReset, entry } = useRecord(
    form,
    { values, record, whole, keptAs, labels, schema, ...options },
    showError,
  )

  const { setError, trigger } = form
  const sending = useRef<Values>(undefined)
  useEffect(() => {
    if (tellsFaults) void trigger()
  }, [tellsFaults, trigger])

  const empty = (sent?: Values, values?: Parameters<UseFormReset<Values>>[0], options?: KeepStateOptions) =>
    whenComposed(form.control, () => {
      const now = form.getValues()
      onReset(values)
      found.current = undefined
      // A field that is registered anew has missed the letters in between.
      form.reset(values, { keepFieldsRef: true, ...options })
      const typed = values || !sent ? [] : (Object.keys(now) as Path<Values>[])
      for (const name of typed)
        if (!isSame(now[name], sent?.[name]))
          form.setValue(name, typedSince(sent?.[name], now[name]) as never, {
            shouldDirty: true,
            shouldValidate: true,
          })
      renewValidity(form.control)
      entry.forget(sent, true)
    })
  const reset: UseFormReset<Values> = (...given) => empty(sending.current, ...given)

  return {
    ...form,
    forget: () => entry.forget(),
    resume: () => entry.earlier?.then((sent) => (sent ? empty(sent as Values) : undefined)),
    findFailures: (entered) => latest.current(entered),
    awaitsRecord: record && (record.status === 'loading' || record.status === 'failed'),
    reset,
    handleSubmit: (onValid, onInvalid) => (event) =>
      entry.during(async () => {
        // What is wrong already is told at once.
        const isRight = !findFailures(form.getValues()).length
        if (isRight && !(await isUpToDate())) {
          await onInvalid?.(form.formState.errors, event)
          return
        }
        await form.handleSubmit(
          async (values, event) => {
            withdraw()
            sending.current = onSend(values)
            try {
              await onValid(values, event)
              // A form of several steps keeps it for the way back.
              if (!keptAs) entry.forget(sending.current)
            } catch (error) {
              if (error instanceof LateSuccess) reset()
              throw error
            } finally {
              sending.current = undefined
            }
          },
          (errors, event) => {
            withdraw()
            const message = summarise(found.current ?? [], setError, refusal)
            if (message) showError(message)
            return onInvalid?.(errors, event)
          },
        )(event)
      }),
  }
}
