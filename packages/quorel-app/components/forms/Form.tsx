import type { SxProps, Theme } from '@mui/material/styles'
import {
  createContext,
  type FormEvent,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from 'react'
import { type FieldValues, FormProvider } from 'react-hook-form'
import { FormBox } from '#/components/layout/boxes'
import { useOwnMessages } from '#/i18n/messages'
import type { Namespace } from '#/i18n/translations'
import { applyServerFieldErrors } from '#/i18n/validation/applyServerFieldErrors'
import {
  useValidatedForm,
  type ValidatedForm,
  type ValidatedFormOptions,
} from '#/i18n/validation/useValidatedForm'
import { useOneAtATime } from '#/shell/data/useOneAtATime'

interface Frame<Values extends FieldValues> {
  /** Where the texts of the fields stand. */
  namespace: Namespace
  /** Gets the converted values. A rejection appears at the fields that it names, or else as a message. */
  onSubmit: (values: Values, form: ValidatedForm<Values>) => unknown
  children: ReactNode
  id?: string
  sx?: SxProps<Theme>
}

interface FormFrame {
  namespace: Namespace
  sending: boolean
  /** Uploads that run: sent now, the form would lack their files. */
  uploads: number
  /** The stored record hasn't come yet. */
  awaitsRecord?: boolean
  countUploads: (change: 1 | -1) => void
}

const FormContext = createContext<FormFrame>({
  namespace: 'common',
  sending: false,
  uploads: 0,
  countUploads: () => {},
})

export const useFormFrame = () => useContext(FormContext)

/** Turns the form's button off while a file is on its way. */
export function useFormWaitsFor(uploading?: boolean) {
  const { countUploads } = useFormFrame()
  useEffect(() => {
    if (!uploading) return
    countUploads(1)
    return () => countUploads(-1)
  }, [uploading, countUploads])
}

/**
 * A form of its schema and fields. `values` are those of the stored `record`: whenever they change, they fill what the
 * user hasn't touched.
 */
export function Form<Values extends FieldValues>({
  namespace,
  onSubmit,
  children,
  id,
  sx,
  ...options
}: Frame<Values> & ValidatedFormOptions<Values>) {
  const form = useValidatedForm<Values>({ labels: namespace, ...options })
  return <BoundForm {...{ form, namespace, onSubmit, children, id, sx }} />
}

/** The same around a form that the screen made itself, for screens that set or watch values. */
export function BoundForm<Values extends FieldValues>({
  form,
  namespace,
  onSubmit,
  children,
  id,
  sx,
}: Frame<Values> & { form: ValidatedForm<Values> }) {
  const { showError, withdraw } = useOwnMessages()
  const { run, busy: sending } = useOneAtATime()
  const [uploads, countUploads] = useReducer((count: number, change: 1 | -1) => count + change, 0)
  // What is awaited first may change the record that the handler knows.
  const latest = useRef(onSubmit)
  useLayoutEffect(() => {
    latest.current = onSubmit
  })
  const [refused, setRefused] = useState<{ element: Element }>()
  // In a long form the field that the service refused may be far from the button.
  useEffect(() => {
    refused?.element.querySelector('.Mui-error')?.scrollIntoView({ block: 'center' })
  }, [refused])

  const submit = (event: FormEvent) => {
    event.preventDefault()
    // A dialog's form is inside the screen's form for React, though not on the page.
    event.stopPropagation()
    if (form.awaitsRecord) return
    const element = event.currentTarget
    return run(async () => {
      // What the last try failed with is out of date, and would hold back the next message.
      withdraw()
      try {
        await form.handleSubmit((values) => latest.current(values, form))()
      } catch (error) {
        applyServerFieldErrors(error, form.setError, showError)
        setRefused({ element })
      }
    })
  }

  return (
    <FormProvider {...form}>
      <FormContext value={{ namespace, sending, uploads, countUploads, awaitsRecord: form.awaitsRecord }}>
        <FormBox id={id} onSubmit={submit} sx={sx}>
          {children}
        </FormBox>
      </FormContext>
    </FormProvider>
  )
}
