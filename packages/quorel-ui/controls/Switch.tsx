import MuiSwitch, { type SwitchProps as MuiSwitchProps } from '@mui/material/Switch'
import type { Ref } from 'react'
import { layerSx } from '../theme/layerSx.ts'
import { withInputRef } from './withInputRef.ts'

export type SwitchProps = Omit<MuiSwitchProps, 'ref'> & { ref?: Ref<HTMLInputElement> }

// A form may set the input's own state without an event, so the look follows the input itself.
const on = '&:has(input:checked)'

export function Switch({ ref, color = 'secondary', sx, slotProps, ...props }: SwitchProps) {
  return (
    <MuiSwitch
      disableRipple
      {...props}
      slotProps={withInputRef(slotProps, ref)}
      sx={layerSx(
        {
          width: 48,
          height: 24,
          p: 0,
          m: 1,
          '& .MuiSwitch-switchBase': {
            p: 1,
            color: 'common.white',
            '&.Mui-checked': { transform: 'none', color: 'common.white' },
            '&.Mui-focusVisible .MuiSwitch-thumb': {
              bgcolor: 'secondary.main',
              border: '6px solid',
              borderColor: 'common.white',
            },
          },
          '& .MuiSwitch-thumb': { boxSizing: 'border-box', width: 16, height: 16 },
          '& .MuiSwitch-switchBase + .MuiSwitch-track': {
            borderRadius: '13px',
            opacity: 1,
            bgcolor: 'grey.100',
            transition: (theme) => theme.transitions.create(['background-color', 'border-color']),
          },
          [on]: {
            '& .MuiSwitch-switchBase': { transform: 'translateX(24px)' },
            '& .MuiSwitch-switchBase + .MuiSwitch-track': { opacity: 1, bgcolor: `${color}.main` },
          },
        },
        sx,
      )}
    />
  )
}
