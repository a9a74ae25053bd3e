import TableBody from '@mui/material/TableBody'
import TableRow from '@mui/material/TableRow'
import type { ElementType, ReactNode } from 'react'

export interface InfiniteTableRowsProps {
  /** The cells of each row. */
  nodes?: ReactNode[]
  loading?: boolean
  hasNextPage?: boolean
  onFetchMore?: () => Promise<unknown>
  colSpan: number
  loadingComponent?: ReactNode
  emptyMessage?: ReactNode
  component?: ElementType
}

/** `InfiniteList` for the body of a table: each node is the cells of one row. */
export function InfiniteTableRows({ nodes, component: Row = TableRow }: InfiniteTableRowsProps) {
  return (
    <TableBody>
      {nodes?.map((node, index) => (
        <Row key={index}>{node}</Row>
      ))}
    </TableBody>
  )
}
