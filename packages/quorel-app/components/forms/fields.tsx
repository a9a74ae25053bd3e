import * as Kit from 'quorel-ui'
import { FieldTitle } from 'quorel-ui/fields/FieldTitle.tsx'
import { type CompositionEvent, type ReactNode, useId } from 'react'
import type { ChangeHandler } from 'react-hook-form'
import { FieldName } from './FieldName'
import type { Blank } from './requiredMarks'
import { useFieldTexts, useInputField, useRequiredMark, useValueField } from './useFormField'

/** A kit field without what the form gives it. */
export type Bound<Props> = Omit<
  Props,
  'name' | 't' | 'error' | 'value' | 'onChange' | 'onBlur' | 'ref' | 'title'
> & {
  name: string
}

/** What stands over a field. A mark of its own would stand alone where the title is for screen readers. */
export function useTitle(name: string, titleProps: Kit.TextInputFieldProps['titleProps'], blank: Blank) {
  const required = useRequiredMark(name, blank)
  const t = useFieldTexts()
  const isSeen = !!(titleProps?.children ?? t(`${name}Title`)) && !titleProps?.style
  return {
    children: <FieldName name={name} />,
    ...(required.display && isSeen && { required }),
    ...titleProps,
  }
}

const digitKeyboards = ['tel', 'numeric', 'decimal']

/** A Japanese input method writes wide digits, which no rule takes for a number. */
const narrowDigits = (onChange: ChangeHandler) => (event: CompositionEvent) => {
  const input = event.target as HTMLInputElement
  input.value = input.value.normalize('NFKC')
  void onChange(event)
}

export function TextInputField({ name, titleProps, ...props }: Bound<Kit.TextInputFieldProps>) {
  const input = useInputField(name, props.helperText !== null)
  const title = useTitle(name, titleProps, '')
  const takesDigits = digitKeyboards.includes(props.inputMode ?? props.type ?? '')
  return (
    <Kit.TextInputField
      {...input}
      titleProps={title}
      onCompositionEnd={takesDigits ? narrowDigits(input.onChange) : undefined}
      {...props}
    />
  )
}

export function MaskedInputField({ name, titleProps, ...props }: Bound<Kit.MaskedInputFieldProps>) {
  return (
    <Kit.MaskedInputField {...useInputField(name)} titleProps={useTitle(name, titleProps, '')} {...props} />
  )
}

export function SearchInputField({ name, ...props }: Bound<Kit.SearchInputFieldProps>) {
  return <Kit.SearchInputField {...useInputField(name, false)} {...props} />
}

export function CheckboxField({ name, titleProps, ...props }: Bound<Kit.CheckboxButtonFieldProps>) {
  return (
    <Kit.CheckboxButtonField
      {...useInputField(name)}
      titleProps={useTitle(name, titleProps, 'start')}
      {...props}
    />
  )
}

export function ToggleField({
  name,
  description,
  ...props
}: Omit<Bound<Kit.ToggleInputFieldProps>, 'content'> & { description?: ReactNode }) {
  const { t, ...input } = useInputField(name)
  return (
    <Kit.ToggleInputField {...input} content={{ title: <FieldName name={name} />, description }} {...props} />
  )
}

export function RadioField<Value extends string | number | boolean>({
  name,
  titleProps,
  ...props
}: Bound<Kit.RadioButtonsGroupProps<Value>>) {
  const { field, t, error } = useValueField(name)
  return (
    <Kit.RadioButtonsGroup
      {...field}
      title={name}
      titleProps={useTitle(name, titleProps, 'start')}
      t={t}
      error={error}
      {...props}
    />
  )
}

export function SelectField<Value extends string | number>({
  name,
  ...props
}: Omit<Bound<Kit.SelectProps<Value>>, 'helperText'>) {
  const { field, t, error } = useValueField(name)
  const id = useId()
  return (
    <div>
      <FieldTitle id={id} disabled={props.disabled} {...useTitle(name, undefined, 'start')} />
      <Kit.Select
        {...field}
        aria-labelledby={id}
        placeholder={t(`${name}Placeholder`)}
        error={!!error}
        helperText={error?.message || '\u200b'}
        formControlProps={{ fullWidth: true, sx: { mt: 2, mb: 5 } }}
        {...props}
      />
    </div>
  )
}
