import { createStack } from '@mui/system'
import { Children, cloneElement, type ElementType, type ReactElement, type ReactNode } from 'react'
import { describe, type Look, type Props, useLook } from './look'
import styled from './styled'

let styles: Look['styles'] = []
createStack({
  createStyledComponent: ((style: unknown) => {
    const root = styled('div', { name: 'MuiStack', slot: 'Root' })(style)
    styles = root.__emotion_styles
    return root
  }) as never,
})

const withDividers = (children: ReactNode, divider: ReactElement) =>
  Children.toArray(children).flatMap((child, index) =>
    index ? [cloneElement(divider, { key: `divider-${index}` }), child] : [child],
  )

type StackProps = Props & {
  component?: ElementType
  className?: string
  divider?: ReactElement
  children?: ReactNode
}

export default function Stack({
  component = 'div',
  direction = 'column',
  spacing = 0,
  useFlexGap = false,
  divider,
  className,
  sx,
  ...props
}: StackProps) {
  if (divider) props.children = withDividers(props.children, divider)
  return useLook(component, props, {
    styles,
    follows: `Stack\u0006${describe(direction)}\u0006${describe(spacing)}\u0006${useFlexGap}`,
    sx,
    className: className ? `MuiStack-root ${className}` : 'MuiStack-root',
    ownerState: { direction, spacing, useFlexGap },
  })
}
