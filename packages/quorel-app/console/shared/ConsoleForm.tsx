import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import type { ReactNode } from 'react'
import type { FieldValues, UseFormReturn } from 'react-hook-form'
import { Form } from '#/components/forms/Form'
import { SubmitButton, type SubmitButtonProps } from '#/components/forms/SubmitButton'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { type Question, useConfirm } from '#/components/overlays/confirm'
import { PageState } from '#/components/states/PageState'
import { useMessage } from '#/i18n/messages'
import type { Namespace } from '#/i18n/translations'
import type { ValidatedForm, ValidatedFormOptions } from '#/i18n/validation/useValidatedForm'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import type { ChargeOutcome } from '#/shell/data/useCharge'
import type { Loaded } from '#/shell/data/useLoaded'
import { whenLeft } from '#/shell/navigation/leaving'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useConsoleBack } from './ConsolePage'

type Asking = Omit<Question, 'run'> & {
  /** A failure closes the question too, in place of offering another try. */
  once?: boolean
}

type ConsoleFormProps<Values extends FieldValues, Stored, Saved> = Omit<
  ValidatedFormOptions<Values>,
  'values' | 'record'
> & {
  namespace: Namespace
  id?: string
  marked?: boolean
  /** To edit: the record and its values. No form is drawn before it is there. */
  edit?: { of: Loaded<Stored>; toValues: (record: Stored) => Values }
  placeholder?: ReactNode
  /** Sends the values: a mutation that rejects, or the outcome of `charge`. `false` says that nothing was saved. */
  onSave: (values: Values, form: UseFormReturn<Values>) => Promise<Saved>
  /** Asked before saving. */
  question?: Asking | ((values: Values) => Asking | undefined)
  success?: string
  /** Where a success leads. Without it: the former page, or the page's `back`. */
  leave?: (saved: Saved) => unknown
  /** The button under the fields, off while `validOnly` isn't met; `null` when the fields hold a `SaveButton`. */
  submit?: SubmitButtonProps | null
  sx?: SxProps<Theme>
  children: ReactNode
}

const isOutcome = (saved: unknown): saved is ChargeOutcome<unknown> =>
  typeof saved === 'object' && !!saved && 'outcome' in saved

/** Also after the page was left. */
const hasArrived = (saved: unknown) =>
  isOutcome(saved) ? ['done', 'left'].includes(saved.outcome) : saved !== false

/** Throws a refusal, so that it reaches the fields that it names. */
function isSaved(saved: unknown) {
  if (!isOutcome(saved)) return saved !== false
  if (saved.outcome === 'refused') throw saved.error
  showChargeFailure(saved)
  return saved.outcome === 'done'
}

/** One form to create and to edit, inside a `ConsolePage`. */
export function ConsoleForm<Values extends FieldValues, Stored = never, Saved = unknown>({
  edit,
  placeholder,
  onSave,
  question,
  success,
  leave,
  submit,
  sx,
  children,
  ...form
}: ConsoleFormProps<Values, Stored, Saved>) {
  const confirm = useConfirm()
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  const back = useConsoleBack()

  async function save(values: Values, fields: ValidatedForm<Values>) {
    const saved = await onSave(values, fields)
    if (hasArrived(saved)) fields.forget()
    if (!isSaved(saved)) return false
    if (success) showMessage(success)
    if (!router.isHere()) return true
    await (leave ? leave(saved) : router.goBack(back))
    await whenLeft()
    return true
  }

  async function onSubmit(values: Values, fields: ValidatedForm<Values>) {
    const asking = typeof question === 'function' ? question(values) : question
    if (!asking) return save(values, fields)
    let refusal: unknown
    let saving: Promise<unknown> | undefined
    const run = () => {
      const answer = save(values, fields).then(
        (saved) => saved || !!asking.once,
        (error) => {
          // What is wrong with a field can't be mended behind the question, nor what is gone.
          const { details, code } = serviceFailure(error)
          if (!asking.once && !details.length && code !== 'NOT_FOUND') throw error
          refusal = error
        },
      )
      saving = answer.catch(() => undefined)
      return answer
    }
    await confirm({ ...asking, run })
    // Whoever leaves answers the question, but the values are on their way.
    await saving
    if (refusal) throw refusal
  }

  const draw = (values?: Values) => (
    <Form<Values>
      marked
      // A finger or a mouse steps back by mistake, and the forms are long.
      keptAs={form.namespace}
      {...form}
      tellsFaults={!!edit}
      values={values}
      record={edit?.of}
      onSubmit={onSubmit}
      sx={layerSx({ py: 5, bgcolor: 'transparent' }, sx)}
    >
      {children}
      {submit !== null && <SaveButton {...submit} />}
    </Form>
  )
  if (!edit) return draw()
  return (
    <PageState of={edit.of} placeholder={placeholder} keeps>
      {(record) => draw(edit.toValues(record))}
    </PageState>
  )
}

export const SaveButton = ({ sx, ...props }: SubmitButtonProps) => (
  <SubmitButton {...props} sx={layerSx({ mt: 6 }, sx)} />
)

/** Keeps a button at the foot of the screen, from inside the form: `<SaveBar><SubmitButton /></SaveBar>`. */
export const SaveBar = ({ children }: { children: ReactNode }) => (
  <Box sx={{ boxSizing: 'content-box', height: 80, pb: safeAreaInsets.safeAreaBottom }}>
    <Box
      sx={{
        position: 'fixed',
        inset: 'auto 0 0',
        zIndex: 10,
        maxWidth: 600,
        mx: 'auto',
        pb: safeAreaInsets.safeAreaBottom,
        bgcolor: 'grey.50',
      }}
    >
      <Box sx={{ p: 3, textAlign: 'center' }}>{children}</Box>
    </Box>
  </Box>
)
