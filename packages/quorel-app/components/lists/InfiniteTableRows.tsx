import TableBody from '@mui/material/TableBody'
import TableCell from '@mui/material/TableCell'
import TableRow from '@mui/material/TableRow'
import { SkeletonText } from 'quorel-ui'
import { type ElementType, memo, type ReactNode, type Ref } from 'react'
import { FailureLine } from '#/components/states/FailureLine'
import { EmptyMessage } from './EmptyMessage'
import { inGroups } from './inGroups'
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

const hovered = { '&:hover': { backgroundColor: 'grey.50' } }

// While a page joins, the rows that are there aren't drawn again at each step.
const BodyRow = memo(function BodyRow({
  component: Row,
  ref,
  children,
}: {
  component: ElementType
  ref?: Ref<HTMLElement>
  children: ReactNode
}) {
  return (
    <Row ref={ref} sx={hovered}>
      {children}
    </Row>
  )
})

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
    isAwaited,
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
    <BodyRow key={index} component={Row} ref={index === cells.length - 1 ? lastRow : undefined}>
      {node}
    </BodyRow>
  ))
  const bodies = rowsPerBody && rows.length ? inGroups(rows, rowsPerBody) : [rows]
  const ending = (
    <>
      {!nodes.length && (
        <WideRow colSpan={colSpan}>
          <EmptyMessage>{emptyMessage}</EmptyMessage>
        </WideRow>
      )}
      {!!nodes.length && (loading || isAwaited || isBehind) && (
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
