import { Button, type ButtonProps } from 'quorel-ui'

const look = { width: 'auto', minWidth: 0, px: 1, whiteSpace: 'nowrap', color: 'white' }

export const HeaderTextButton = (props: ButtonProps) => (
  <Button
    variant="text"
    size="small"
    {...props}
    sx={{ ...look, '&.Mui-disabled': { color: 'white', opacity: 0.5 } }}
  />
)
