import Box from '@mui/material/Box'
import Fab, { type FabProps } from '@mui/material/Fab'
import { safeAreaInsets } from './styleMixins'

interface FloatingButtonProps extends Pick<FabProps, 'href' | 'onClick' | 'disabled' | 'size' | 'children'> {
  label: string
  /** Pixels above the bottom edge. */
  bottom: number
}

/** The round button at the bottom right of the page's column. It keeps room for itself under the content. */
export const FloatingButton = ({ label, bottom, ...button }: FloatingButtonProps) => (
  <>
    <Box sx={{ height: 72 }} />
    <Fab
      {...button}
      color="primary"
      aria-label={label}
      sx={{
        position: 'fixed',
        right: 'max(20px, 50% - 280px)',
        bottom: `calc(${bottom}px + ${safeAreaInsets.safeAreaBottom})`,
        zIndex: 5,
        '@media print': { display: 'none' },
        '& svg': { color: 'white' },
      }}
    />
  </>
)
