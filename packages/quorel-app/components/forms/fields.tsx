import * as Kit from 'quorel-ui'
import { FieldTitle } from 'quorel-ui/fields/FieldTitle.tsx'
import { type ReactNode, useId } from 'react'
import { useInputField, useValueField } from './useFormField.ts'

/** A kit field without what the form gives it. */
export type Bound<Props> = Omit<
  Props,
  'name' | 't' | 'error' | 'value' | 'onChange' | 'onBlur' | 'ref' | 'title'
> & {
  name: string
}

export function TextInputField({ name, ...props }: Bound<Kit.TextInputFieldProps>) {
  return <Kit.TextInputField {...useInputField(name)} {...props} />
}

export function MaskedInputField({ name, ...props }: Bound<Kit.MaskedInputFieldProps>) {
  return <Kit.MaskedInputField {...useInputField(name)} {...props} />
}

export function SearchInputField({ name, ...props }: Bound<Kit.SearchInputFieldProps>) {
  return <Kit.SearchInputField {...useInputField(name)} {...props} />
}

export function CheckboxField({ name, ...props }: Bound<Kit.CheckboxButtonFieldProps>) {
  return <Kit.CheckboxButtonField {...useInputField(name)} {...props} />
}

export function ToggleField({
  name,
  description,
  ...props
}: Omit<Bound<Kit.ToggleInputFieldProps>, 'content'> & { description?: ReactNode }) {
  const { t, error, ...input } = useInputField(name)
  return <Kit.ToggleInputField {...input} content={{ title: t(`${name}Title`), description }} {...props} />
}

export function RadioField<Value extends string | number | boolean>({
  name,
  ...props
}: Bound<Kit.RadioButtonsGroupProps<Value>>) {
  const { field, t, error } = useValueField(name)
  return <Kit.RadioButtonsGroup {...field} title={name} t={t} error={error} {...props} />
}

export function SelectField<Value extends string | number>({
  name,
  ...props
}: Omit<Bound<Kit.SelectProps<Value>>, 'helperText'>) {
  const { field, t, error } = useValueField(name)
  const id = useId()
  return (
    <div>
      <FieldTitle id={id} disabled={props.disabled}>
        {t(`${name}Title`)}
      </FieldTitle>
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
