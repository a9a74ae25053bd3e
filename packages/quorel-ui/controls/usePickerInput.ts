import type { PickerOwnerState } from '@mui/x-date-pickers/models'
import type { PickersActionBarAction } from '@mui/x-date-pickers/PickersActionBar'
import dayjs, { type Dayjs } from 'dayjs'
import type { ReactNode, Ref } from 'react'
import { type DateInput, notADate, toLimit, toMoment } from './dates.ts'
import { PickerTextField, type PickerTextFieldProps } from './PickerTextField.tsx'
import { useOwnRecord } from './useOwnRecord.ts'

interface OwnProps extends Partial<Omit<PickerTextFieldProps, 'inputRef'>> {
  value?: DateInput
  /** Receives the date written in `inputFormat`, null once it is cleared, `notADate` for what isn't understood. */
  onChange?: (date: string | null) => void
  inputFormat?: string
  minDate?: DateInput
  maxDate?: DateInput
  helperText?: ReactNode
  ref?: Ref<HTMLInputElement>
}

export type PickerInputProps<PickerProps> = OwnProps &
  Omit<PickerProps, keyof OwnProps | 'defaultValue' | 'format' | 'slots' | 'slotProps'>

const phoneActions: PickersActionBarAction[] = ['clear', 'cancel', 'nextOrAccept']

const plainButton = { width: 'auto', background: 'none', boxShadow: 'none', color: 'primary.main' }

// The darker shade that a button gets under the pointer would swallow its text.
const chosen = { '&, &:hover, &:focus': { bgcolor: 'primary.main' } }

/** What both pickers make of the kit's properties. */
export function usePickerInput<Rest extends object>({
  value,
  onChange,
  inputFormat,
  mask,
  placeholder = inputFormat,
  error,
  textFieldProps,
  onBlur,
  minDate,
  maxDate,
  helperText: _unused,
  ref,
  ...rest
}: OwnProps & Rest & { inputFormat?: string }) {
  const [shown, setShown] = useOwnRecord(toMoment(value), (moment) => moment?.valueOf())
  // The library orders a date as in English, whatever the language.
  const isJapanese = dayjs.locale() === 'ja'

  return {
    ...rest,
    value: shown,
    onChange: (date: Dayjs | null) => {
      setShown(date)
      onChange?.(date && (date.isValid() ? date.format(inputFormat) : notADate))
    },
    format: inputFormat,
    timezone: 'system',
    minDate: toLimit(minDate),
    maxDate: toLimit(maxDate),
    inputRef: ref,
    slots: { field: PickerTextField },
    slotProps: {
      toolbar: {
        // A date with a time shows its year and its time apart.
        toolbarFormat: inputFormat?.includes(' ') ? (isJapanese ? 'M月D日' : undefined) : inputFormat,
        sx: {
          p: '16px 24px',
          '& .MuiPickersToolbar-title': { display: 'none' },
          '& .MuiButton-root': { width: 'auto' },
        },
      },
      calendarHeader: isJapanese ? { format: 'YYYY年M月' } : {},
      day: { sx: { '&.Mui-selected': chosen } },
      layout: {
        sx: { '& :is(.MuiMonthCalendar-button, .MuiYearCalendar-button).Mui-selected': chosen },
      },
      actionBar: ({ pickerVariant }: PickerOwnerState) => ({
        // A phone's field can't be typed in, so nothing else would empty it.
        ...(pickerVariant === 'mobile' && { actions: phoneActions }),
        sx: { '& .MuiButton-root': plainButton },
      }),
      field: { error, mask, placeholder, textFieldProps, onBlur } as object,
    },
  }
}
