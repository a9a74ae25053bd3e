import type { TypographyProps } from '@mui/material/Typography'
import type { ElementType } from 'react'

/** A form's error record of one value. */
export interface FieldError {
  type?: unknown
  message?: string
}

export interface FieldTexts {
  /** The screen's text of a key. A method, so that a translator of narrower keys fits too. */
  t(key: string): string
}

export interface RequiredMark {
  display?: boolean
  label?: string
}

export type TitleProps = TypographyProps & { component?: ElementType; required?: RequiredMark }
