import type { SxProps, Theme } from '@mui/material/styles'
import ToggleButton from '@mui/material/ToggleButton'
import ToggleButtonGroup from '@mui/material/ToggleButtonGroup'
import { keptUnderFinger } from 'quorel-ui/theme/keptUnderFinger.ts'
import { PanelStrip, type PanelStripProps, tabProps } from './PanelStrip'

interface SegmentedTabsProps extends PanelStripProps {
  labels: readonly string[]
  /** Of the row of segments. */
  sx?: SxProps<Theme>
}

const segment = {
  flex: '1 1 0',
  height: 36,
  border: 0,
  borderRadius: 1,
  typography: 'subtitle1',
  textTransform: 'none',
  bgcolor: 'grey.50',
  ...keptUnderFinger('grey.50'),
  color: 'text.hint',
  '&.Mui-selected, &.Mui-selected:hover': { bgcolor: 'grey.100', color: 'text.primary' },
}

/** A row of equally wide segments over their panels, one child each. */
export const SegmentedTabs = ({ labels, sx, ...strip }: SegmentedTabsProps) => (
  <div>
    {!strip.hiddenLabel && (
      <ToggleButtonGroup
        exclusive
        fullWidth
        value={strip.value}
        onChange={(_, index: number | null) => index !== null && strip.onChange(index)}
        sx={sx}
      >
        {labels.map((label, index) => (
          <ToggleButton key={index} value={index} {...tabProps(index)} sx={segment}>
            {label}
          </ToggleButton>
        ))}
      </ToggleButtonGroup>
    )}
    <PanelStrip {...strip} />
  </div>
)
