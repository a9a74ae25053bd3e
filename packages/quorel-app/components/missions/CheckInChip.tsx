import { chipColors, Label } from '#/components/chips/Label'

export const CheckInChip = () => (
  <Label sx={{ ...chipColors.secondary, typography: 'subtitle2' }}>CHECK-IN</Label>
)
