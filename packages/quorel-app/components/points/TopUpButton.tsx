import ButtonBase, { type ButtonBaseProps } from '@mui/material/ButtonBase'
import { Icons } from 'quorel-ui'

/** The plus at the end of a balance. */
export const TopUpButton = (props: ButtonBaseProps & { href?: string }) => (
  <ButtonBase
    {...props}
    sx={{
      width: 24,
      height: 24,
      borderRadius: '50%',
      bgcolor: 'primary.main',
      color: 'common.white',
      // A finger needs more room than the circle has.
      '&::before': { content: '""', position: 'absolute', inset: -10 },
    }}
  >
    <Icons.Plus sx={{ fontSize: 18, color: 'inherit' }} />
  </ButtonBase>
)
