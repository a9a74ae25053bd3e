import MuiSwitch, { type SwitchProps } from '@mui/material/Switch'

export type { SwitchProps }
export const Switch = MuiSwitch
