import Box from '@mui/material/Box'
import type { ReactNode } from 'react'
import { ScrollableTabs } from '#/components/tabs/ScrollableTabs'
import { unlabelledCollectionLabels } from './collectionLabels'
import type { ShopCollectionFragment } from './shopCollection.generated'

interface CollectionLabelTabsProps {
  labels?: ShopCollectionFragment['labels']
  value: number
  onChange: (index: number) => void
  /** The items of the chosen label. */
  children: ReactNode
}

/** A collection without labels has one panel and no bar. */
export const CollectionLabelTabs = ({ labels, children, ...tabs }: CollectionLabelTabsProps) => (
  <ScrollableTabs
    {...tabs}
    labels={labels?.map(({ name }) => name ?? '') ?? []}
    hiddenLabel={!labels?.length}
    disableAnimateTransitions
  >
    {(labels?.length ? labels : unlabelledCollectionLabels).map((_, index) => (
      <Box key={index} sx={{ p: 5 }}>
        {children}
      </Box>
    ))}
  </ScrollableTabs>
)
