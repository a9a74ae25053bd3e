import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import type { ReactNode } from 'react'
import { InfiniteList, type InfiniteListProps } from '#/components/lists/InfiniteList'

type RowListProps = InfiniteListProps & {
  /** Stands for one row. */
  placeholder: ReactNode
  spacing: number
}

/** Rows with a line between them. */
export function RowList({ placeholder, spacing, ...props }: RowListProps) {
  const layout = { spacing, divider: <Divider />, sx: { py: 2 } }
  return (
    <InfiniteList
      {...props}
      componentProps={layout}
      loadingComponent={
        <Stack {...layout}>
          {Array.from({ length: 5 }, (_, index) => (
            <div key={index}>{placeholder}</div>
          ))}
        </Stack>
      }
    />
  )
}
