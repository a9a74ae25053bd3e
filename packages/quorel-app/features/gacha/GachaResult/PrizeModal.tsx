import { useQuery } from '@apollo/client/react'
import { ownedItemPath } from '#/components/items/itemPaths'
import type { ProfileOwner } from '#/components/ownedItems/holdingFacts'
import { OwnedItemDetailModal } from '#/components/ownedItems/OwnedItemDetailModal'
import { useOwnedItemActions } from '#/components/ownedItems/useOwnedItemActions'
import { useLoaded } from '#/shell/data/useLoaded'
import { GachaPortfolioDocument } from './GachaResult.generated'

type Props = { itemId: string; user?: ProfileOwner | null; onClose: () => void }

/** A drawn item, as its owner sees it. */
export default function PrizeModal({ itemId, user, onClose }: Props) {
  const query = useQuery(GachaPortfolioDocument, { variables: { id: itemId } })
  const { status, data: portfolio, error } = useLoaded(query, (data) => data.portfolio)
  const actions = useOwnedItemActions({
    portfolio,
    user,
    sharePath: ownedItemPath({ id: itemId }),
    silent: true,
  })
  return (
    <OwnedItemDetailModal
      open
      onClose={onClose}
      loading={status === 'loading'}
      error={error}
      portfolio={portfolio}
      user={user}
      {...actions}
    />
  )
}
