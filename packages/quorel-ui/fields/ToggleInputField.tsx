import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { type ReactNode, useId } from 'react'
import { Switch, type SwitchProps } from '../controls/Switch.tsx'
import { layerSx } from '../theme/layerSx.ts'
import { ErrorMessage } from './FieldMessage.tsx'
import type { FieldError } from './fieldTypes.ts'

export interface ToggleInputFieldProps extends Omit<SwitchProps, 'content'> {
  content: { title: ReactNode; description?: ReactNode }
  error?: FieldError
}

export function ToggleInputField({
  content: { title, description },
  error,
  sx,
  readOnly,
  onChange,
  slotProps,
  ...props
}: ToggleInputFieldProps) {
  const id = useId()

  return (
    <Box sx={layerSx({ display: 'flex', flexDirection: 'column', px: 2, pb: 7 }, sx)}>
      <Box sx={{ display: 'flex', alignItems: 'center', gap: 2 }}>
        <Typography id={id} variant="h5" component="span" sx={{ flexGrow: 1 }}>
          {title}
        </Typography>
        <Switch
          {...props}
          onChange={readOnly ? undefined : onChange}
          slotProps={{
            ...slotProps,
            input: {
              'aria-labelledby': id,
              'aria-describedby': error?.message && `${id}error`,
              'aria-readonly': readOnly,
              // The browser knows no read-only switch.
              onClick: readOnly ? (event) => event.preventDefault() : undefined,
              ...(slotProps?.input as object),
            },
          }}
        />
      </Box>
      {typeof description === 'string' ? (
        <Typography variant="caption" color="textSecondary" sx={{ mt: 3 }}>
          {description}
        </Typography>
      ) : (
        description
      )}
      <ErrorMessage id={`${id}error`} error={error} />
    </Box>
  )
}
