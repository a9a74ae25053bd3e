import type { Theme } from '@mui/material/styles'
import { AvatarNoImage } from 'quorel-ui/icons/AvatarNoImage.tsx'
import { iconButtonSizeStyles, iconSizeStyles, oneLine } from 'quorel-ui/theme/scales.ts'
import { createElement } from 'react'
import { AppLink } from '#/shell/navigation/AppLink'

const safeAreaBottom = 'env(safe-area-inset-bottom, 0px)'
const column = { maxWidth: 600, marginInline: 'auto' }
// No line of a button or a title ends within a word.
const inPhrases = { textWrap: 'balance', wordBreak: 'auto-phrase' } as const
const nobody = createElement(AvatarNoImage, { sx: { width: 1, height: 1 } })
const headings = ['h1', 'h2', 'h3', 'h4', 'h5'] as const
const square = (size: number, fontSize: number) => ({ width: size, height: size, '& svg': { fontSize } })

// A placeholder of one line of text, as high as the letters, in the place of the line.
const skeletonBars = [
  ['h1', 32, 2, 2],
  ['h2', 24, 4, 4],
  ['h3', 20, 4, 4],
  ['h4', 18, 3, 3],
  ['h5', 16, 4, 4],
  ['h6', 15, 5, 4],
  ['subtitle1', 13, 4, 3],
  ['subtitle2', 11, 3, 2],
  ['body1', 15, 7, 6],
  ['body2', 13, 4, 3],
  ['button', 14, 3, 3],
  ['caption', 11, 3, 2],
  ['overline', 10, 1, 1],
  ['large', 20, 4, 4],
  ['medium', 15, 4, 4],
  ['small', 10, 4, 4],
] as const

/** How the kit's widgets look by default, in the colours and steps of the given theme. */
export function widgetStyleOverrides({
  palette,
  spacing,
  typography,
  shadows,
}: Theme): NonNullable<Theme['components']> {
  const { grey, text, background } = palette
  const errorText = { color: palette.error.text }
  // As high as a large one, in the middle of its page.
  const mainButton = {
    display: 'flex',
    width: 'fit-content',
    minWidth: 244,
    minHeight: 44,
    marginInline: 'auto',
    // Where a stack sets its children's margins.
    alignSelf: 'center',
    padding: '8px 22px',
    fontSize: typography.pxToRem(15),
  }
  return {
    MuiPaper: {
      defaultProps: { elevation: 2 },
      styleOverrides: {
        root: { backgroundColor: grey[50], backgroundImage: 'none' },
        outlined: { border: `1px solid ${grey[200]}`, backgroundColor: 'transparent' },
        elevation: ({ ownerState }: { ownerState: { elevation?: number } }) => ({
          boxShadow: shadows[ownerState.elevation ?? 2],
        }),
      },
    },
    MuiButton: {
      defaultProps: { variant: 'contained', disableElevation: true },
      styleOverrides: {
        root: {
          borderRadius: 34,
          textTransform: 'none',
          ...inPhrases,
          textAlign: 'center',
          variants: [
            { props: { variant: 'contained' }, style: { '&.Mui-disabled': { background: grey[100] } } },
            { props: { variant: 'contained', color: 'primary' }, style: { color: palette.white } },
            { props: { variant: 'outlined' }, style: { color: text.primary, borderColor: grey[300] } },
            { props: { variant: 'text', color: 'error' }, style: errorText },
            { props: { size: 'medium' }, style: { height: 'auto' } },
            { props: { size: 'large' }, style: { minHeight: 44 } },
            { props: { size: 'main' }, style: mainButton },
          ],
        },
        endIcon: { '& > *:nth-of-type(1)': { fontSize: 12 } },
      },
    },
    MuiIconButton: {
      defaultProps: { color: 'inherit' },
      styleOverrides: { root: { variants: iconButtonSizeStyles } },
    },
    MuiSvgIcon: {
      defaultProps: { fontSize: 'medium', color: 'default' },
      styleOverrides: {
        root: {
          variants: [
            ...iconSizeStyles,
            {
              props: { color: 'default' },
              style: { color: `var(--icon-color, ${palette.mode === 'dark' ? grey[700] : grey[600]})` },
            },
            { props: { color: 'white' }, style: { color: palette.white } },
          ],
        },
      },
    },
    // A ripple would be drawn first, and hold up the page that opens. `AppThemeRoot` dims what is pressed.
    MuiButtonBase: {
      defaultProps: { LinkComponent: AppLink, disableRipple: true, disableTouchRipple: true },
    },
    MuiLink: { defaultProps: { underline: 'none', component: AppLink } },
    MuiTypography: {
      defaultProps: { color: 'textPrimary' },
      styleOverrides: {
        root: {
          textTransform: 'none',
          whiteSpace: 'pre-wrap',
          overflowWrap: 'anywhere',
          variants: [
            ...oneLine,
            { props: { color: 'error' }, style: errorText },
            ...headings.map((variant) => ({ props: { variant }, style: { wordBreak: inPhrases.wordBreak } })),
            { props: { align: 'center' }, style: inPhrases },
          ],
        },
      },
    },
    MuiTextField: {
      defaultProps: { color: 'secondary' },
      styleOverrides: {
        root: {
          '& .MuiInputBase-input': typography.body2,
          '& :not(.MuiInputBase-multiline) > .MuiInputBase-input, & .MuiInputBase-multiline': {
            padding: `${spacing(3)} ${spacing(4)}`,
          },
        },
      },
    },
    MuiFormControl: {
      defaultProps: { color: 'secondary' },
      styleOverrides: {
        root: {
          minWidth: 200,
          minHeight: 56,
          backgroundColor: 'transparent',
          '& .MuiInputBase-root': { backgroundColor: background.default },
        },
      },
    },
    MuiInputLabel: { styleOverrides: { root: { marginTop: -4 } } },
    MuiFormHelperText: {
      styleOverrides: {
        root: { margin: 0, paddingTop: 4, backgroundColor: 'transparent', '&.Mui-error': errorText },
      },
    },
    MuiFormLabel: { styleOverrides: { root: { '&.Mui-error': errorText } } },
    MuiList: { defaultProps: { disablePadding: true } },
    MuiDivider: { styleOverrides: { root: { borderColor: grey[100] } } },
    MuiListItemIcon: { styleOverrides: { root: { minWidth: 16, color: 'inherit' } } },
    MuiRadio: {
      defaultProps: { size: 'small' },
      styleOverrides: { root: square(40, 20) },
    },
    MuiSnackbarContent: {
      styleOverrides: {
        root: {
          display: 'grid',
          gridTemplateColumns: 'auto auto',
          borderRadius: 4,
          minHeight: 48,
          padding: `${spacing(3)} ${spacing(4)}`,
          backgroundColor: grey[700],
        },
      },
    },
    // A child is drawn where there is no picture.
    MuiAvatar: {
      defaultProps: { children: nobody },
      styleOverrides: { colorDefault: { backgroundColor: 'transparent' } },
    },
    MuiChip: {
      styleOverrides: {
        root: { ...typography.overline, borderRadius: 4, width: 'fit-content' },
        filled: { '&.MuiChip-colorDefault': { backgroundColor: grey[100] } },
      },
    },
    MuiSlider: {
      defaultProps: { color: 'primary' },
      styleOverrides: {
        rail: { backgroundColor: grey[200], opacity: 1 },
        thumb: {
          width: 20,
          height: 20,
          backgroundColor: '#FFFFFF',
          '&:focus, &:hover, &.Mui-active, &.Mui-focusVisible': {
            boxShadow: '0 3px 1px rgba(0,0,0,0.1), 0 4px 8px rgba(0,0,0,0.13), 0 0 0 1px rgba(0,0,0,0.02)',
          },
        },
      },
    },
    MuiSkeleton: {
      styleOverrides: {
        root: {
          backgroundColor: grey[100],
          variants: skeletonBars.map(([variant, height, marginTop, marginBottom]) => ({
            props: { variant },
            style: { height, marginTop, marginBottom, transform: 'none' },
          })),
        },
      },
    },
    MuiBottomNavigationAction: {
      styleOverrides: {
        root: {
          padding: '6px 0 8px',
          minWidth: 64,
          '&.Mui-selected .MuiSvgIcon-root': { transform: 'scale(1.05)' },
        },
        label: { fontSize: 10, lineHeight: 1.2, '&.Mui-selected': { fontSize: 10 } },
      },
    },
    MuiDrawer: {
      defaultProps: { anchor: 'bottom', elevation: 0 },
      styleOverrides: {
        paper: {
          paddingBottom: safeAreaBottom,
          variants: [
            { props: { anchor: 'bottom' }, style: { ...column, borderRadius: '8px 8px 0 0' } },
            { props: { anchor: 'left' }, style: { backgroundColor: background.default } },
          ],
        },
      },
    },
    // It dims the page's column alone, but a tap beside it closes too.
    MuiBackdrop: {
      styleOverrides: {
        root: {
          background: 'linear-gradient(rgba(0,0,0,0.5) 0 0) center / min(100%, 600px) no-repeat',
          variants: [{ props: { invisible: true }, style: { background: 'none' } }],
        },
      },
    },
    MuiDialog: { styleOverrides: { container: { paddingInline: 'max(0px, (100% - 600px) / 2)' } } },
    MuiMenu: { defaultProps: { transitionDuration: 0 } },
    MuiTab: { styleOverrides: { root: { textTransform: 'none' } } },
    MuiTooltip: {
      styleOverrides: {
        tooltip: {
          backgroundColor: grey[100],
          color: text.primary,
          whiteSpace: 'pre-wrap',
          lineHeight: 1.54,
          fontSize: 13,
          padding: 12,
        },
        arrow: { color: grey[100] },
      },
    },
  }
}
