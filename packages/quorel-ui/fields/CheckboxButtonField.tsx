import MuiCheckbox, { type CheckboxProps } from '@mui/material/Checkbox'
import FormControlLabel from '@mui/material/FormControlLabel'
import SvgIcon from '@mui/material/SvgIcon'
import Typography from '@mui/material/Typography'
import { type ReactNode, type Ref, useId } from 'react'
import { withInputRef } from '../controls/withInputRef.ts'
import { ErrorMessage } from './FieldMessage.tsx'
import { FieldTitle } from './FieldTitle.tsx'
import type { FieldError, FieldTexts, TitleProps } from './fieldTypes.ts'

export interface CheckboxButtonFieldProps extends Omit<CheckboxProps, 'ref' | 'name' | 'title'>, FieldTexts {
  name: string
  ref?: Ref<HTMLInputElement>
  error?: FieldError
  titleProps?: TitleProps
  label?: ReactNode
  title?: unknown
}

// A form may set the input's own state without an event, so the icon follows the input itself.
const box = (
  <SvgIcon sx={{ 'input:checked ~ & .off, input:not(:checked) ~ & .on': { display: 'none' } }}>
    <path
      className="off"
      d="M19 5v14H5V5zm0-2H5a2 2 0 0 0-2 2v14c0 1.1.9 2 2 2h14a2 2 0 0 0 2-2V5a2 2 0 0 0-2-2z"
    />
    <path
      className="on"
      d="M19 3H5a2 2 0 0 0-2 2v14c0 1.1.9 2 2 2h14a2 2 0 0 0 2-2V5a2 2 0 0 0-2-2zm-9 14-5-5 1.4-1.4 3.6 3.6 7.6-7.6L19 8z"
    />
  </SvgIcon>
)

export function CheckboxButtonField({
  name,
  ref,
  error,
  titleProps,
  label,
  t,
  title: _unused,
  slotProps,
  ...props
}: CheckboxButtonFieldProps) {
  const id = useId()

  return (
    <div>
      <FieldTitle id={`${id}title`} disabled={props.disabled} {...titleProps}>
        {titleProps?.children ?? t(`${name}Title`)}
      </FieldTitle>
      <FormControlLabel
        sx={{ ml: 0 }}
        control={
          <MuiCheckbox
            color="secondary"
            icon={box}
            checkedIcon={box}
            {...props}
            name={name}
            slotProps={withInputRef(
              {
                ...slotProps,
                input: {
                  'aria-labelledby': `${id}title ${id}label`,
                  'aria-describedby': error?.message && `${id}error`,
                  'aria-invalid': !!error,
                  ...(slotProps?.input as object),
                },
              },
              ref,
            )}
            sx={{ pl: 0, pr: 2, py: 0, '&:has(input:checked)': { color: 'secondary.main' } }}
          />
        }
        label={
          <Typography id={`${id}label`} variant="caption" color="textSecondary">
            {label}
          </Typography>
        }
      />
      <ErrorMessage id={`${id}error`} error={error} />
    </div>
  )
}
