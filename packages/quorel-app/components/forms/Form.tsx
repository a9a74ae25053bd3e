import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import {
  createContext,
  type FormEvent,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from 'react'
import { flushSync } from 'react-dom'
import { type FieldValues, FormProvider } from 'react-hook-form'
import { useCodeAhead } from '#/components/codeAhead'
import { FormBox } from '#/components/layout/boxes'
import { useOwnMessages } from '#/i18n/messages'
import type { Namespace } from '#/i18n/translations'
import { applyServerFieldErrors } from '#/i18n/validation/applyServerFieldErrors'
import { renewValidity } from '#/i18n/validation/formInternals'
import {
  useValidatedForm,
  type ValidatedForm,
  type ValidatedFormOptions,
} from '#/i18n/validation/useValidatedForm'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
import { type RequiredMarks, useRequiredMarks } from './requiredMarks'

interface Frame<Values extends FieldValues> {
  /** Where the texts of the fields stand. */
  namespace: Namespace
  /** Gets the converted values. A rejection appears at the fields that it names, or else as a message. */
  onSubmit: (values: Values, form: ValidatedForm<Values>) => unknown
  /** Brings the fields back, for a form that shows what was entered before it is sent. */
  onWrong?: () => void
  /** Takes input while it is sent: a chat's, whose next text it is, or a whole page, with `HeldFields` in it. */
  open?: boolean
  /** Marks the fields that can't stay empty. */
  marked?: boolean
  children: ReactNode
  id?: string
  sx?: SxProps<Theme>
}

interface FormFrame {
  namespace: Namespace
  sending: boolean
  /** What is entered now would be lost: the values are on their way. */
  held: boolean
  marks?: RequiredMarks
  /** Uploads that run: sent now, the form would lack their files. */
  uploads: number
  /** The stored record hasn't come yet. */
  awaitsRecord?: boolean
  countUploads: (change: 1 | -1) => void
}

const FormContext = createContext<FormFrame>({
  namespace: 'common',
  sending: false,
  held: false,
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
  onWrong,
  open,
  marked,
  children,
  id,
  sx,
  ...options
}: Frame<Values> & ValidatedFormOptions<Values>) {
  const form = useValidatedForm<Values>({ labels: namespace, ...options })
  return <BoundForm {...{ form, namespace, onSubmit, onWrong, open, marked, children, id, sx }} />
}

/** The fields of a form that holds the whole page, whose ways out stay open while it is sent. */
export const HeldFields = ({ children }: { children: ReactNode }) => (
  <Box inert={useFormFrame().held}>{children}</Box>
)

/** In a long form the field that is wrong may be far from the button. */
function showFirstError(form: Element) {
  const field = form.querySelector('.Mui-error')
  if (!field) return
  const { top, bottom } = field.getBoundingClientRect()
  // Bars may lie over both ends of the screen.
  const isInView = top > 100 && bottom < window.innerHeight - 100
  if (!isInView) field.scrollIntoView({ block: 'center' })
}

/** The same around a form that the screen made itself, for screens that set or watch values. */
export function BoundForm<Values extends FieldValues>({
  form,
  namespace,
  onSubmit,
  onWrong,
  open,
  marked,
  children,
  id,
  sx,
}: Frame<Values> & { form: ValidatedForm<Values> }) {
  const { showError, withdraw } = useOwnMessages()
  const { run, busy: sending } = useOneAtATime()
  const [held, setHeld] = useState(false)
  const [uploads, countUploads] = useReducer((count: number, change: 1 | -1) => count + change, 0)
  // What is awaited first may change the record that the handler knows.
  const latest = useRef(onSubmit)
  useLayoutEffect(() => {
    latest.current = onSubmit
  })
  const marks = useRequiredMarks(form, marked)
  useCodeAhead(() => import('#/components/overlays/ConfirmDialog'))
  // Behind the drawing of what the last try has led to.
  const [tried, setTried] = useState<{ element: Element }>()
  useEffect(() => {
    if (tried) showFirstError(tried.element)
  }, [tried])
  // Where no input is taken, the keyboard has lost its place.
  const focused = useRef<HTMLElement>(undefined)
  useEffect(() => {
    const place = focused.current
    if (!sending && place?.isConnected && document.activeElement?.contains(place))
      place.focus({ preventScroll: true })
  }, [sending])

  const wait = useEffectEvent(() => {
    const end = form.resume()
    if (end) void run(() => end)
  })
  useEffect(() => wait(), [])

  async function send(values: Values) {
    const answer = latest.current(values, form)
    setHeld(answer instanceof Promise)
    await answer
  }

  const submit = (event: FormEvent) => {
    event.preventDefault()
    // A dialog's form is inside the screen's form for React, though not on the page.
    event.stopPropagation()
    if (form.awaitsRecord) return
    const element = event.currentTarget
    focused.current = document.activeElement as HTMLElement
    const bringFields = () => {
      if (onWrong) flushSync(onWrong)
    }
    return run(async () => {
      // What the last try failed with is out of date, and would hold back the next message.
      withdraw()
      // The record is read first, and what is typed meanwhile would be half of what is sent.
      if (form.awaitsRecord === false && !form.findFailures(form.getValues()).length) setHeld(true)
      try {
        await form.handleSubmit(send, bringFields)()
      } catch (error) {
        if (serviceFailure(error).details.length) bringFields()
        applyServerFieldErrors(error, form.setError, showError)
        // The rules are met: what the service refuses may be sent again.
        renewValidity(form.control, true)
      }
      setHeld(false)
      setTried({ element })
    })
  }

  return (
    <FormProvider {...form}>
      <FormContext
        value={{ namespace, sending, held, marks, uploads, countUploads, awaitsRecord: form.awaitsRecord }}
      >
        <FormBox id={id} onSubmit={submit} inert={held && !open} sx={sx}>
          {children}
        </FormBox>
      </FormContext>
    </FormProvider>
  )
}
