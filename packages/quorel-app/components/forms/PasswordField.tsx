import InputAdornment from '@mui/material/InputAdornment'
import { IconButton } from 'quorel-ui'
import { type ComponentProps, useState } from 'react'
import { useCodeAhead } from '#/components/codeAhead'
import { useTranslator } from '#/i18n/useTranslator'
import { loadIdentity } from '#/shell/session/loadIdentity'
import { TextInputField } from './fields'

export function PasswordField(props: ComponentProps<typeof TextInputField>) {
  const { t } = useTranslator()
  const [shown, setShown] = useState(false)
  // Whatever becomes of a password, the identity service hears of it.
  useCodeAhead(() => loadIdentity())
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
