import InputAdornment from '@mui/material/InputAdornment'
import { IconButton } from 'quorel-ui'
import { type ComponentProps, useState } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { TextInputField } from './fields'

export function PasswordField(props: ComponentProps<typeof TextInputField>) {
  const { t } = useTranslator()
  const [shown, setShown] = useState(false)
  const Eye = shown ? IconButton.Display : IconButton.Hide

  return (
    <TextInputField
      autoComplete="current-password"
      {...props}
      type={shown ? 'text' : 'password'}
      slotProps={{
        input: {
          endAdornment: (
            <InputAdornment position="end">
              <Eye
                edge="end"
                aria-label={t('showPassword')}
                aria-pressed={shown}
                onClick={() => setShown(!shown)}
              />
            </InputAdornment>
          ),
        },
      }}
    />
  )
}
