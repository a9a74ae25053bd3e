import { Label } from '#/components/chips/Label'

export const CheckInChip = () => (
  <Label sx={{ bgcolor: 'secondary.dark', color: 'white', typography: 'subtitle2' }}>CHECK-IN</Label>
)
