import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { type Ref, useId } from 'react'
import { TextField, type TextFieldProps } from '../controls/TextField.tsx'
import { layerSx } from '../theme/layerSx.ts'
import { type DisplayCount, FieldMessage } from './FieldMessage.tsx'
import { FieldTitle } from './FieldTitle.tsx'
import type { FieldError, FieldTexts, TitleProps } from './fieldTypes.ts'

export interface TextInputFieldProps
  extends Omit<TextFieldProps, 'error' | 'ref' | 'name' | 'title'>,
    FieldTexts {
  name: string
  ref?: Ref<HTMLInputElement | HTMLTextAreaElement>
  error?: FieldError
  titleProps?: TitleProps
  textFieldProps?: TextFieldProps
  displayRequire?: { display?: boolean; label?: string }
  displayCount?: DisplayCount
}

export function TextInputField({
  name,
  ref,
  error,
  titleProps,
  textFieldProps,
  t,
  disabled,
  displayRequire,
  displayCount,
  ...props
}: TextInputFieldProps) {
  const id = useId()

  return (
    <Box>
      <Box sx={{ display: 'flex', alignItems: 'baseline', gap: 1 }}>
        <FieldTitle
          component="label"
          htmlFor={id}
          color={disabled ? 'textDisabled' : undefined}
          {...titleProps}
        >
          {titleProps?.children ?? t(`${name}Title`)}
        </FieldTitle>
        {displayRequire?.display && (
          <Typography variant="caption" color="error">
            {displayRequire.label ?? t('labelRequired')}
          </Typography>
        )}
      </Box>
      <TextField
        id={id}
        name={name}
        inputRef={ref}
        disabled={disabled}
        placeholder={t(`${name}Placeholder`)}
        error={!!error}
        fullWidth
        helperText={<FieldMessage error={error} displayCount={displayCount} />}
        {...props}
        {...textFieldProps}
        sx={layerSx({}, textFieldProps?.sx)}
      />
    </Box>
  )
}
