import TableBody from '@mui/material/TableBody'
import TableCell from '@mui/material/TableCell'
import TableRow from '@mui/material/TableRow'
import type { ElementType, ReactNode } from 'react'
import { EmptyMessage } from './EmptyMessage'
import { LoadingImage } from './LoadingImage'
import { useNextPage } from './useNextPage'

export interface InfiniteTableRowsProps {
  /** The cells of each row. */
  nodes?: readonly ReactNode[]
  loading?: boolean
  hasNextPage?: boolean
  onFetchMore?: () => Promise<unknown>
  colSpan: number
  loadingComponent?: ReactNode
  emptyMessage?: ReactNode
  component?: ElementType
}

const WideRow = ({ colSpan, children }: { colSpan: number; children?: ReactNode }) => (
  <TableRow>
    <TableCell colSpan={colSpan} align="center" sx={{ borderBottom: 0 }}>
      {children}
    </TableCell>
  </TableRow>
)

/** `InfiniteList` for the body of a table: each node is the cells of one row. */
export function InfiniteTableRows({
  nodes,
  loading,
  hasNextPage,
  onFetchMore,
  colSpan,
  loadingComponent,
  emptyMessage,
  component: Row = TableRow,
}: InfiniteTableRowsProps) {
  const { lastRow } = useNextPage({
    rowCount: nodes?.length ?? 0,
    hasNextPage: hasNextPage && !!nodes,
    onFetchMore,
  })

  if (!nodes?.length && (loading || (nodes && hasNextPage))) return <TableBody>{loadingComponent}</TableBody>
  if (!nodes) return null
  return (
    <TableBody>
      {nodes.map((node, index) => (
        <Row
          key={index}
          ref={index === nodes.length - 1 ? lastRow : undefined}
          sx={{ '&:hover': { backgroundColor: 'grey.50' } }}
        >
          {node}
        </Row>
      ))}
      {!nodes.length && (
        <WideRow colSpan={colSpan}>
          <EmptyMessage>{emptyMessage}</EmptyMessage>
        </WideRow>
      )}
      {!!nodes.length && loading && (
        <WideRow colSpan={colSpan}>
          <LoadingImage />
        </WideRow>
      )}
    </TableBody>
  )
}
