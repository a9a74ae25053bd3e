import { ThemeContext } from '@emotion/react'
import type { Theme } from '@mui/material/styles'
import { TypographyRoot } from '@mui/material/Typography/Typography'
import { type CSSProperties, type ElementType, useContext } from 'react'
import { describe, type Props, useLook } from './look'

const elements: Partial<Record<string, ElementType>> = {
  h1: 'h1',
  h2: 'h2',
  h3: 'h3',
  h4: 'h4',
  h5: 'h5',
  h6: 'h6',
  subtitle1: 'h6',
  subtitle2: 'h6',
  body1: 'p',
  body2: 'p',
  inherit: 'p',
}

type TypographyProps = Props & {
  component?: ElementType
  variant?: string
  align?: string
  className?: string
  style?: CSSProperties
}

export default function Typography({
  component,
  variant = 'body1',
  color: given,
  align = 'inherit',
  noWrap = false,
  gutterBottom = false,
  className,
  sx,
  ...props
}: TypographyProps) {
  // The one property for which our themes have a default.
  const { components } = useContext(ThemeContext) as Theme
  const color = given ?? components?.MuiTypography?.defaultProps?.color
  let classes = `MuiTypography-root MuiTypography-${variant}`
  if (align !== 'inherit') {
    classes += ` MuiTypography-align${align[0]!.toUpperCase()}${align.slice(1)}`
    props.style = { '--Typography-textAlign': align, ...props.style } as CSSProperties
  }
  if (gutterBottom) classes += ' MuiTypography-gutterBottom'
  if (noWrap) classes += ' MuiTypography-noWrap'
  // The classes say the rest.
  return useLook(component ?? elements[variant] ?? 'span', props, {
    styles: TypographyRoot.__emotion_styles,
    follows: `Typography\u0006${describe(color)}`,
    sx,
    className: className ? `${classes} ${className}` : classes,
    ownerState: { variant, color, align, noWrap, gutterBottom },
  })
}
