import { styled } from '@mui/material/styles'
import Tab from '@mui/material/Tab'
import Tabs from '@mui/material/Tabs'
import { PanelStrip, type PanelStripProps, tabProps } from './PanelStrip'
import { useWindowWidth } from './useWindowWidth'

interface ScrollableTabsProps extends PanelStripProps {
  labels: readonly string[]
}

const Line = styled('span')(({ theme }) => ({
  position: 'absolute',
  inset: 'auto 0 0',
  height: 2,
  backgroundColor: theme.palette.primary.main,
  transformOrigin: 'left',
  transition: theme.transitions.create('transform'),
}))

// Moved by `left` and `width`, the line would stand still while the new panel is drawn.
function Underline({ style: { left, width } = {} }: { style?: { left?: number; width?: number } }) {
  return (
    <Line
      style={
        width === undefined ? undefined : { width: 100, transform: `translateX(${left}px) scaleX(${width}%)` }
      }
    />
  )
}

/** A bar of tabs over their panels, one child each. Few tabs fill the bar, many scroll. */
export function ScrollableTabs({ labels, ...strip }: ScrollableTabsProps) {
  const isWide = useWindowWidth() > 600
  return (
    <div>
      {!strip.hiddenLabel && (
        <Tabs
          value={strip.value}
          onChange={(_, index: number) => strip.onChange(index)}
          variant="scrollable"
          scrollButtons={isWide}
          allowScrollButtonsMobile
          slots={{ indicator: Underline }}
          sx={{ boxShadow: ({ palette }) => `inset 0 -1px ${palette.grey[100]}` }}
        >
          {labels.map((label, index) => (
            <Tab
              key={index}
              label={label}
              {...tabProps(index)}
              sx={{ minWidth: `${100 / labels.length}%`, maxWidth: 'none', whiteSpace: 'nowrap' }}
            />
          ))}
        </Tabs>
      )}
      <PanelStrip {...strip} />
    </div>
  )
}
