import type { Interpolation } from '@emotion/serialize'
import createStyled from '@mui/system/createStyled'
import type { ElementType } from 'react'
import kitTheme from '../kitTheme'
import { describe, type Props, useLook } from './look'

/** What the styles of the widgets that screens are full of follow: these are worked out once for each look. */
const followed: Partial<Record<string, readonly string[]>> = {
  MuiAvatar: ['variant', 'colorDefault'],
  MuiButtonBase: [],
  MuiCard: [],
  MuiCardActionArea: [],
  MuiIconButton: ['color', 'edge', 'size', 'disableRipple'],
  MuiPaper: ['square', 'variant', 'elevation'],
  MuiSkeleton: ['variant', 'animation', 'hasChildren', 'width', 'height'],
  MuiStack: ['direction', 'spacing', 'useFlexGap'],
  MuiSvgIcon: ['hasSvgAsChild', 'fontSize', 'color'],
  MuiTypography: ['variant', 'color', 'align', 'noWrap', 'gutterBottom'],
}

export const slotShouldForwardProp = (name: string) => !['ownerState', 'theme', 'sx', 'as'].includes(name)
export const rootShouldForwardProp = (name: string) => name !== 'classes' && slotShouldForwardProp(name)

/** The style library's own marks, by which one styled widget takes over the styles of another. */
interface Styled {
  __emotion_base: ElementType
  __emotion_styles: Interpolation<Props>[]
  __emotion_forwardProp?: (name: string) => boolean
}
type WidgetProps = Props & { as?: ElementType; className?: string; ownerState?: Props }
type Options = { name?: string; slot?: string }
type Make = (...styles: unknown[]) => Styled

const kitStyled = createStyled({
  themeId: '$$material',
  defaultTheme: kitTheme,
  rootShouldForwardProp,
} as object) as unknown as (tag: ElementType, options?: Options) => Make

function remembering(root: Styled, widget: string, names: readonly string[]): Styled {
  const {
    __emotion_base: base,
    __emotion_styles: styles,
    __emotion_forwardProp = rootShouldForwardProp,
  } = root
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each widget, as its module loads
  function Widget({ as: element = base, sx, className, ...given }: WidgetProps) {
    const ownerState = given.ownerState ?? {}
    const props: Props = {}
    for (const name in given) if (__emotion_forwardProp(name)) props[name] = given[name]
    const follows = names.reduce((text, name) => `${text}\u0006${describe(ownerState[name])}`, widget)
    return useLook(element, props, { styles, follows, sx, className, ownerState })
  }
  return Object.assign(Widget, {
    __emotion_real: Widget,
    __emotion_base: base,
    __emotion_styles: styles,
    __emotion_forwardProp,
  })
}

/** The kit's `styled`, for all its widgets. */
export default function styled(tag: ElementType, options?: Options): Make {
  const make = kitStyled(tag, options)
  const names = options?.slot === 'Root' && followed[options.name ?? '']
  return names ? (...styles) => remembering(make(...styles), options.name!, names) : make
}
