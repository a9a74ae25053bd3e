import { SerialNumber } from 'quorel-ui'

export const CheckInChip = () => (
  <SerialNumber
    label="CHECK-IN"
    sx={{ borderRadius: '2px', bgcolor: 'secondary.dark', color: 'common.white', typography: 'subtitle2' }}
  />
)
