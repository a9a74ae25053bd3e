import TableBody from '@mui/material/TableBody'
import TableCell from '@mui/material/TableCell'
import TableRow from '@mui/material/TableRow'
import { SkeletonText } from 'quorel-ui'
import type { ElementType, ReactNode } from 'react'
import { FailureLine } from '#/components/states/FailureLine'
import { EmptyMessage } from './EmptyMessage'
import { LoadingImage } from './LoadingImage'
import { type Paging, useNextPage } from './useNextPage'

interface InfiniteTableRowsProps extends Paging {
  /** The cells of each row. */
  nodes?: readonly ReactNode[]
  colSpan: number
  loadingComponent?: ReactNode
  emptyMessage?: ReactNode
  component?: ElementType
  /** Splits the rows over several bodies, so that a change to one row paints only its own body anew. */
  rowsPerBody?: number
}

const WideRow = ({ colSpan, children }: { colSpan: number; children?: ReactNode }) => (
  <TableRow>
    <TableCell colSpan={colSpan} align="center" sx={{ borderBottom: 0 }}>
      {children}
    </TableCell>
  </TableRow>
)

const inGroups = (rows: ReactNode[], size: number) =>
  Array.from({ length: Math.ceil(rows.length / size) }, (_, group) =>
    rows.slice(group * size, (group + 1) * size),
  )

/** `InfiniteList` for the body of a table: each node is the cells of one row. */
export function InfiniteTableRows({
  nodes,
  loading,
  error,
  hasNextPage,
  onFetchMore,
  colSpan,
  loadingComponent,
  emptyMessage,
  component: Row = TableRow,
  rowsPerBody,
}: InfiniteTableRowsProps) {
  const {
    rows: cells,
    isBehind,
    lastRow,
    pageError,
  } = useNextPage({
    nodes,
    hasNextPage: hasNextPage && !!nodes,
    onFetchMore,
  })

  const failure = nodes?.length ? pageError : (error ?? pageError)
  const failureRow = !!failure && (
    <WideRow colSpan={colSpan}>
      <FailureLine error={failure} />
    </WideRow>
  )

  if (!nodes?.length && (loading || error || (nodes && hasNextPage)))
    return (
      <TableBody>
        {failureRow}
        {loadingComponent}
      </TableBody>
    )
  if (!nodes) return null

  const rows = cells.map((node, index) => (
    <Row
      key={index}
      ref={index === cells.length - 1 ? lastRow : undefined}
      sx={{ '&:hover': { backgroundColor: 'grey.50' } }}
    >
      {node}
    </Row>
  ))
  const bodies = rowsPerBody && rows.length ? inGroups(rows, rowsPerBody) : [rows]
  const ending = (
    <>
      {!nodes.length && (
        <WideRow colSpan={colSpan}>
          <EmptyMessage>{emptyMessage}</EmptyMessage>
        </WideRow>
      )}
      {!!nodes.length && (loading || isBehind) && (
        <WideRow colSpan={colSpan}>
          <LoadingImage />
        </WideRow>
      )}
      {failureRow}
    </>
  )
  return bodies.map((body, index) => (
    <TableBody key={index}>
      {body}
      {index === bodies.length - 1 && ending}
    </TableBody>
  ))
}

/** Lines of text in place of a table's first rows. */
export const TableRowsSkeleton = ({ colSpan }: { colSpan: number }) => (
  <TableRow>
    <TableCell colSpan={colSpan}>
      <SkeletonText variant="large" numberOfLine={8} />
    </TableCell>
  </TableRow>
)
