import { DateTimePicker, type DateTimePickerProps } from '@mui/x-date-pickers/DateTimePicker'
import { PickerLocale } from './PickerLocale.tsx'
import { type PickerInputProps, usePickerInput } from './usePickerInput.ts'

export type DateTimePickerInputProps = PickerInputProps<DateTimePickerProps>

export function DateTimePickerInput(props: DateTimePickerInputProps) {
  const pickerProps = usePickerInput({
    inputFormat: 'YYYY/MM/DD HH:mm',
    mask: '____/__/__ __:__',
    ...props,
  })
  return (
    <PickerLocale>
      <DateTimePicker ampm={false} timeSteps={{ minutes: 1 }} {...pickerProps} />
    </PickerLocale>
  )
}
