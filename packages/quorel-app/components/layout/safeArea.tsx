import Box, { type BoxProps } from '@mui/material/Box'
import {
  createContext,
  type DependencyList,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  useContext,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { safeAreaInsets } from './styleMixins'

type BandProps = BoxProps & { safeArea?: boolean }
type SafeAreaViewConfig = { headerProps: BandProps; footerProps: BandProps }

const empty: SafeAreaViewConfig = { headerProps: {}, footerProps: {} }

export const consoleSafeAreaConfig = { headerProps: { sx: { bgcolor: 'primary.main' } } }

type Setter = Dispatch<SetStateAction<SafeAreaViewConfig>>

const context = createContext<{ safeAreaViewConfig: SafeAreaViewConfig; setSafeAreaViewConfig: Setter }>({
  safeAreaViewConfig: empty,
  setSafeAreaViewConfig: () => {},
})

// Pages only set the bands: they aren't drawn again when the bands change.
const setterContext = createContext<Setter>(() => {})

export const useSafeAreaConfig = () => useContext(context)

export function SafeAreaConfigProvider({ children }: { children: ReactNode }) {
  const [safeAreaViewConfig, setSafeAreaViewConfig] = useState(empty)
  const value = useMemo(() => ({ safeAreaViewConfig, setSafeAreaViewConfig }), [safeAreaViewConfig])
  return (
    <context.Provider value={value}>
      <setterContext.Provider value={setSafeAreaViewConfig}>{children}</setterContext.Provider>
      <Band edge="top" {...safeAreaViewConfig.headerProps} />
      <Band edge="bottom" {...safeAreaViewConfig.footerProps} />
    </context.Provider>
  )
}

// Paints the strip behind the phone's notch or home indicator.
const Band = ({ edge, safeArea, sx, ...props }: BandProps & { edge: 'top' | 'bottom' }) => (
  <Box
    aria-hidden
    {...props}
    sx={[
      { position: 'fixed', [edge]: 0, left: 0, right: 0, zIndex: 11, pointerEvents: 'none' },
      { height: edge === 'top' ? safeAreaInsets.safeAreaTop : safeAreaInsets.safeAreaBottom },
      ...(Array.isArray(sx) ? sx : [sx]),
    ]}
  />
)

/** Sets the bands while the caller is shown; remembers by path what was there before. */
export function useSafeAreaViewConfig(
  next: SafeAreaViewConfig | ((previous: SafeAreaViewConfig) => SafeAreaViewConfig),
  dependencies: DependencyList = [],
) {
  const setSafeAreaViewConfig = useContext(setterContext)
  const memory = useRef(new Map<string, SafeAreaViewConfig>())
  useLayoutEffect(() => {
    setSafeAreaViewConfig((previous) => {
      memory.current.set(location.pathname, previous)
      return typeof next === 'function' ? next(previous) : next
    })
    return () => setSafeAreaViewConfig(memory.current.get(location.pathname) ?? empty)
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says when to set again
  }, dependencies)
}

export function useSafeAreaFooterProps(
  footerProps: BandProps,
  defaultProps: BandProps = {},
  dependencies: DependencyList = [],
) {
  const setSafeAreaViewConfig = useContext(setterContext)
  const memory = useRef(new Map<string, SafeAreaViewConfig>())
  useLayoutEffect(() => {
    setSafeAreaViewConfig((previous) => {
      memory.current.set(location.pathname, previous)
      return { ...previous, footerProps }
    })
    return () =>
      setSafeAreaViewConfig((current) => ({
        ...current,
        ...memory.current.get(location.pathname),
        footerProps: defaultProps,
      }))
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says when to set again
  }, dependencies)
}

/** A bottom bar whose colour also fills the strip below it. */
export function SafeAreaFooterSetter({
  children,
  defaultProps,
  ...footerProps
}: BandProps & { defaultProps?: BandProps }) {
  useSafeAreaFooterProps(footerProps, defaultProps)
  return <Box>{children}</Box>
}
