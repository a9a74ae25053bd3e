import { AdapterDayjs } from '@mui/x-date-pickers/AdapterDayjs'
import { LocalizationProvider } from '@mui/x-date-pickers/LocalizationProvider'
import { jaJP } from '@mui/x-date-pickers/locales'
import dayjs from 'dayjs'
import type { ReactNode } from 'react'

const japanese = jaJP.components.MuiLocalizationProvider.defaultProps.localeText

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
