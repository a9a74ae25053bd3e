import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { OwnedItemDetailView } from '#/components/ownedItems/OwnedItemDetailView'
import type { ViewProps } from '#/components/page'
import type { useOwnedItemDetail } from './useOwnedItemDetail'

export const OwnedItemDetailTemplate = ({ state, ...actions }: ViewProps<typeof useOwnedItemDetail>) =>
  state.portfolio.status === 'missing' ? (
    <NotFoundPage useNextRouter={false} />
  ) : (
    <OwnedItemDetailView {...state} {...actions} />
  )
