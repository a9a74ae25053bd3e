import Avatar, { type AvatarProps } from '@mui/material/Avatar'
import ButtonBase from '@mui/material/ButtonBase'
import type { SxProps, Theme } from '@mui/material/styles'
import { type InputHTMLAttributes, useId, useState } from 'react'
import { layerSx } from '../theme/layerSx.ts'
import { ErrorMessage } from './FieldMessage.tsx'
import { FieldTitle } from './FieldTitle.tsx'
import type { FieldError, FieldTexts, TitleProps } from './fieldTypes.ts'

interface ChosenFile {
  fileUrl: string
}

export interface AvatarUploadFieldProps
  extends Omit<InputHTMLAttributes<HTMLInputElement>, 'onClick' | 'name'>,
    FieldTexts {
  name: string
  error?: FieldError
  /** Lets the user choose; yields the chosen file or nothing. */
  onClick: () => Promise<ChosenFile | null | undefined>
  titleProps?: TitleProps
  avatarProps?: AvatarProps
  sx?: SxProps<Theme>
  /** Taken from a registration and not needed: the screen sets the value. */
  ref?: unknown
}

export function AvatarUploadField({
  name,
  error,
  onClick,
  titleProps,
  avatarProps,
  t,
  sx,
  type: _type,
  ref: _ref,
  ...props
}: AvatarUploadFieldProps) {
  const id = useId()
  const [chosen, setChosen] = useState<ChosenFile>()

  return (
    <ButtonBase
      aria-labelledby={id}
      onClick={async () => {
        const file = await onClick()
        if (file) setChosen(file)
      }}
      sx={layerSx(
        {
          display: 'flex',
          flexDirection: 'column',
          alignItems: 'center',
          '&.Mui-focusVisible .MuiAvatar-root': { outline: '2px solid', outlineColor: 'secondary.main' },
        },
        sx,
      )}
    >
      <Avatar
        data-picture
        {...avatarProps}
        src={chosen?.fileUrl ?? avatarProps?.src}
        sx={layerSx({ width: 64, height: 64 }, avatarProps?.sx)}
      />
      <input {...props} name={name} type="hidden" />
      <FieldTitle id={id} component="span" {...titleProps}>
        {t(`${name}Title`)}
      </FieldTitle>
      <ErrorMessage component="span" error={error} />
    </ButtonBase>
  )
}
