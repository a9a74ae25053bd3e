import { chipColors, Label } from '#/components/chips/Label'

export const CheckInChip = () => (
  <Label sx={{ ...chipColors.secondaryDark, typography: 'subtitle2' }}>CHECK-IN</Label>
)
