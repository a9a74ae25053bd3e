import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { Paging } from '#/components/lists/useNextPage'
import { FloatingAddButton, type FloatingAddButtonProps } from './FloatingAddButton'

/** The heading of a page with the menu, and what stands at its right. */
export const ConsoleHeading = ({ children, action }: { children: ReactNode; action?: ReactNode }) => (
  <Stack
    direction="row"
    sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 3, minHeight: 36 }}
  >
    <Typography variant="h3" component="h1" sx={{ flexGrow: 1 }}>
      {children}
    </Typography>
    {action}
  </Stack>
)

export interface ConsoleListProps<Item> {
  /** What `usePagedList` gives. */
  list: { items: readonly Item[]; paging: Paging }
  /** Draws a row, with its key. */
  children: (item: Item) => ReactNode
  heading?: ReactNode
  /** At the right of the heading: a `SortMenu` or a link. */
  action?: ReactNode
  /** Between heading and rows: a search field, a `ScrollTag`. */
  filter?: ReactNode
  /** The placeholder of one row. */
  skeleton: ReactNode
  skeletonCount?: number
  emptyMessage?: ReactNode
  /** Spacing steps between rows. */
  spacing?: number
  add?: FloatingAddButtonProps
}

/** A paged list with all its states, inside a page with `margin`. */
export const ConsoleList = <Item,>({
  list,
  children,
  heading,
  action,
  filter,
  skeleton,
  skeletonCount = 4,
  emptyMessage,
  spacing = 4,
  add,
}: ConsoleListProps<Item>) => (
  <Box sx={{ py: 4 }}>
    {(heading || action || filter) && (
      <Box sx={{ mb: 3 }}>
        {heading ? (
          <ConsoleHeading action={action}>{heading}</ConsoleHeading>
        ) : (
          <Stack sx={{ alignItems: 'end' }}>{action}</Stack>
        )}
        {filter}
      </Box>
    )}
    <InfiniteList
      nodes={list.items.map((item) => children(item))}
      {...list.paging}
      paintAhead
      componentProps={{ spacing }}
      emptyMessage={emptyMessage}
      loadingComponent={
        <Repeated times={skeletonCount} spacing={spacing} aria-busy>
          {skeleton}
        </Repeated>
      }
    />
    {add && <FloatingAddButton {...add} />}
  </Box>
)
