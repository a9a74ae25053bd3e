import type { TypographyProps } from '@mui/material/Typography'
import type { ElementType } from 'react'

/** A form's error record of one value. */
export interface FieldError {
  type?: unknown
  message?: string
}

export type TitleProps = TypographyProps & { component?: ElementType }

/** The screen's texts by key; a method, so that a translator with narrower keys fits too. */
export interface FieldTexts {
  t(key: string): string
}
