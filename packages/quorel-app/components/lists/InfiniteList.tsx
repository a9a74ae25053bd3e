import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import { type ComponentProps, type ElementType, memo, type ReactNode, type Ref, useRef } from 'react'
import { FailureLine } from '#/components/states/FailureLine'
import { EmptyMessage } from './EmptyMessage'
import { inGroups } from './inGroups'
import { KeepInPlace } from './KeepInPlace'
import { ListRow } from './ListRow'
import { LoadingImage } from './LoadingImage'
import { groupsPaintedApart, paintedAhead } from './paintedAhead'
import { keyOf, type Paging, useNextPage } from './useNextPage'

export interface InfiniteListProps extends Paging {
  /** The drawn items, each with its key; nothing while not yet loaded. */
  nodes?: readonly ReactNode[]
  hiddenLoading?: boolean
  /** Newest at the bottom, as in comment streams. Older rows come above without moving those in view. */
  inverted?: boolean | 'inBox'
  component?: ElementType
  componentProps?: object
  itemComponent?: ElementType
  itemComponentProps?: object
  emptyMessage?: ReactNode
  loadingComponent?: ReactNode
  fadeSx?: SxProps<Theme>
  /** For rows that keep still and hold nothing that is fixed to the screen: scrolling then paints nothing. */
  paintAhead?: boolean
  /**
   * Splits a grid into several below each other, so that a row that joins or changes costs its own grid alone. A whole
   * number of lines, whatever the number of columns.
   */
  rowsPerGrid?: number
  /** Of the row that must be drawn anew however far out of sight it is. */
  awakeKey?: string
}

// A change to one row costs a list that is painted ahead its whole length.
const mostRowsAhead = 500

// With margins in place of a gap, a row that joins would style all others anew.
const stack = { spacing: '16px', useFlexGap: true }

const apart = { gridColumn: '1 / -1', isolation: 'isolate', contain: 'layout style' } as const

/** A phone shows about as many cards. */
const firstRows = 4

interface RowProps extends ComponentProps<typeof ListRow> {
  component: ElementType
  componentProps?: object
  ref?: Ref<HTMLElement>
}

// While a page joins, the rows that are there aren't drawn again at each step.
const Row = memo(function Row({ component: Item, componentProps, ref, ...row }: RowProps) {
  return (
    <Item ref={ref} {...componentProps}>
      <ListRow {...row} />
    </Item>
  )
})

/**
 * Draws a list and asks for its next page: `<InfiniteList nodes={items.map(draw)} {...paging}
 * emptyMessage={t('empty')} />` with what `usePagedList` gives.
 */
export function InfiniteList({
  nodes,
  loading,
  error,
  hasNextPage,
  onFetchMore,
  unseen,
  onSeen,
  hiddenLoading,
  inverted,
  component: Container = Stack,
  componentProps,
  itemComponent: Item = 'div',
  itemComponentProps,
  emptyMessage,
  loadingComponent = <Box />,
  fadeSx,
  paintAhead,
  rowsPerGrid,
  awakeKey,
}: InfiniteListProps) {
  const { rows, isOpening, isBehind, aheadFrom, isAwaited, box, lastRow, pageError } = useNextPage({
    nodes,
    hasNextPage: hasNextPage && !!nodes,
    onFetchMore,
    inverted,
    firstRows: inverted === 'inBox' ? undefined : firstRows,
    rowsAtOnce: rowsPerGrid && rowsPerGrid / 2,
  })
  const firstRow = useRef<HTMLElement>(null)

  // An empty page with more behind it is still being looked through.
  if (!nodes?.length && (loading || error || (nodes && hasNextPage)))
    return (
      <>
        <FailureLine error={error ?? pageError} />
        {loadingComponent}
      </>
    )
  if (!nodes) return null
  if (!nodes.length) return <EmptyMessage>{emptyMessage}</EmptyMessage>
  const failure = <FailureLine error={pageError} />
  // What goes on upward waits for the user.
  const isLoading = !isOpening && (inverted ? isAwaited : hasNextPage || isBehind)
  const drawn = rows.map((node, index) => {
    const key = keyOf(node)
    const next = keyOf(nodes[index + 1])
    return (
      <Row
        key={key || index}
        ref={index === rows.length - 1 ? lastRow : index ? undefined : firstRow}
        component={Item}
        componentProps={itemComponentProps}
        sx={fadeSx}
        awake={key === awakeKey}
        isEarly={index >= aheadFrom}
        onSeen={next && unseen?.has(next) ? () => onSeen?.(next) : undefined}
      >
        {node}
      </Row>
    )
  })
  const list = (
    <Box
      ref={box}
      sx={[
        { mb: '8px' },
        !!paintAhead && nodes.length <= mostRowsAhead && paintedAhead,
        !!rowsPerGrid && groupsPaintedApart,
      ]}
    >
      {inverted && failure}
      <Container
        id="scrollWrapper"
        {...(Container === Stack && stack)}
        {...(inverted && { direction: 'column-reverse' })}
        {...componentProps}
      >
        {rowsPerGrid
          ? inGroups(drawn, rowsPerGrid).map((group, index) => (
              <Container key={index} {...componentProps} style={apart}>
                {group}
              </Container>
            ))
          : drawn}
        {isLoading && !hiddenLoading && !pageError && (
          // A list holds nothing but its items.
          <Box
            component={Item === 'li' ? 'li' : 'div'}
            {...('role' in (itemComponentProps ?? {}) && { role: 'listitem' })}
            sx={{ width: '100%', display: 'flex', justifyContent: 'center' }}
          >
            <LoadingImage />
          </Box>
        )}
      </Container>
      {!inverted && failure}
    </Box>
  )
  return (
    <KeepInPlace row={inverted ? lastRow : firstRow} nodes={inverted ? undefined : rows}>
      {list}
    </KeepInPlace>
  )
}
