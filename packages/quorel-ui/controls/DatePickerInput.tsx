import { DatePicker, type DatePickerProps } from '@mui/x-date-pickers/DatePicker'
import { PickerLocale } from './PickerLocale.tsx'
import { type PickerInputProps, usePickerInput } from './usePickerInput.ts'

export type DatePickerInputProps = PickerInputProps<DatePickerProps>

export function DatePickerInput(props: DatePickerInputProps) {
  const pickerProps = usePickerInput({ inputFormat: 'YYYY/MM/DD', mask: '____/__/__', ...props })
  return (
    <PickerLocale>
      <DatePicker {...pickerProps} />
    </PickerLocale>
  )
}
