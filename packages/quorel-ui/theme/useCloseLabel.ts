import { useTheme } from '@mui/material/styles'

/** The word for "Close" that the theme's locale gives the widget kit. */
export const useCloseLabel = () => useTheme().components?.MuiAlert?.defaultProps?.closeText ?? 'Close'
