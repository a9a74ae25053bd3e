// Apart from the other fields: the calendars are large, and few forms have one.
import * as Kit from 'quorel-ui'
import { type Bound, useTitle } from './fields'
import { useValueField } from './useFormField'

export function DateField({ name, titleProps, ...props }: Bound<Kit.DatePickerFieldProps>) {
  const { field, error } = useValueField(name)
  return (
    <Kit.DatePickerField {...field} titleProps={useTitle(name, titleProps, null)} error={error} {...props} />
  )
}

export function DateTimeField({ name, titleProps, ...props }: Bound<Kit.DateTimePickerFieldProps>) {
  const { field, error } = useValueField(name)
  return (
    <Kit.DateTimePickerField
      {...field}
      titleProps={useTitle(name, titleProps, null)}
      error={error}
      {...props}
    />
  )
}
