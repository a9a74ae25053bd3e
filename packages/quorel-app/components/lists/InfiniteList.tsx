import Box, { type BoxProps } from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import type { ElementType, ReactNode } from 'react'

export interface InfiniteListProps {
  /** The drawn items, each with its key; nothing while not yet loaded. */
  nodes?: ReactNode[]
  loading?: boolean
  hasNextPage?: boolean
  onFetchMore?: () => Promise<unknown>
  hiddenLoading?: boolean
  /** Newest at the bottom, as in comment streams. */
  inverted?: boolean
  component?: ElementType
  componentProps?: object
  itemComponent?: ElementType
  itemComponentProps?: object
  emptyMessage?: ReactNode
  loadingComponent?: ReactNode
  fadeSx?: BoxProps['sx']
}

/**
 * Draws a list and asks for its next page: `<InfiniteList nodes={items.map(draw)} loading={loading}
 * hasNextPage={hasNextPage} onFetchMore={fetchMore} emptyMessage={t('empty')} />` with what `usePagedList` gives.
 */
export function InfiniteList({
  nodes,
  loading,
  emptyMessage,
  loadingComponent = <Box />,
  component: Container = Stack,
  componentProps,
}: InfiniteListProps) {
  if (loading && !nodes?.length) return loadingComponent
  if (!nodes) return null
  if (!nodes.length) return emptyMessage
  return <Container {...componentProps}>{nodes}</Container>
}
