import Tab from '@mui/material/Tab'
import Tabs from '@mui/material/Tabs'
import { useWindowWidth } from '#/components/device/useWindowWidth'
import { PanelStrip, type PanelStripProps, tabProps } from './PanelStrip'

interface ScrollableTabsProps extends PanelStripProps {
  labels: readonly string[]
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
