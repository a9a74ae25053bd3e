// Apart from the other fields: the calendars are large, and few forms have one.
import * as Kit from 'quorel-ui'
import { FieldName } from './FieldName'
import type { Bound } from './fields'
import { useValueField } from './useFormField'

export function DateField({ name, ...props }: Bound<Kit.DatePickerFieldProps>) {
  const { field, error } = useValueField(name)
  return <Kit.DatePickerField {...field} title={<FieldName name={name} />} error={error} {...props} />
}

export function DateTimeField({ name, ...props }: Bound<Kit.DateTimePickerFieldProps>) {
  const { field, error } = useValueField(name)
  return <Kit.DateTimePickerField {...field} title={<FieldName name={name} />} error={error} {...props} />
}
