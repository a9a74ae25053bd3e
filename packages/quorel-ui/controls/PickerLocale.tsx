import { AdapterDayjs } from '@mui/x-date-pickers/AdapterDayjs'
import { LocalizationProvider } from '@mui/x-date-pickers/LocalizationProvider'
import { jaJP } from '@mui/x-date-pickers/locales'
import dayjs from 'dayjs'
import type { ReactNode } from 'react'

const { localeText } = jaJP.components.MuiLocalizationProvider.defaultProps
// The library's own words for these two say something else.
const japanese: typeof localeText = {
  ...localeText,
  nextStepButtonLabel: '次へ',
  selectViewText: (view) => `${localeText[view]}を選択`,
}

/** The pickers speak the language that the date library is set to. */
export function PickerLocale({ children }: { children: ReactNode }) {
  const language = dayjs.locale()
  return (
    <LocalizationProvider
      dateAdapter={AdapterDayjs}
      adapterLocale={language}
      localeText={language === 'ja' ? japanese : undefined}
    >
      {children}
    </LocalizationProvider>
  )
}
