import type { ErrorLike } from '@apollo/client'
import type { Holding } from '#/components/items/itemRecords'
import { PageHeader } from '#/components/layout/PageHeader'
import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import { ItemNotFound, ViewerCloseButton } from '#/components/viewer/parts'
import type { Loaded } from '#/shell/data/useLoaded'
import type { ProfileOwner } from './holdingFacts'
import { OwnedItemDetailView } from './OwnedItemDetailView'
import type { OwnedItemActions } from './useOwnedItemActions'

interface OwnedItemDetailModalProps extends OwnedItemActions {
  open: boolean
  onClose: () => void
  loading?: boolean
  /** Why `portfolio` could not be fetched. */
  error?: ErrorLike
  portfolio?: Holding | null
  user?: ProfileOwner | null
}

function stateOf(portfolio?: Holding | null, loading?: boolean, error?: ErrorLike): Loaded<Holding> {
  if (portfolio?.item) return { status: 'ready', data: portfolio }
  if (error) return { status: 'failed', error }
  return { status: loading ? 'loading' : 'missing' }
}

/** The page of an owned item over another screen. Its reader sells no next story. */
export function OwnedItemDetailModal({
  open,
  loading,
  error,
  portfolio,
  ...view
}: OwnedItemDetailModalProps) {
  const state = stateOf(portfolio, loading, error)
  return (
    <FullScreenPageModal open={open} onClose={view.onClose}>
      {state.status === 'missing' ? (
        <>
          <PageHeader left={<ViewerCloseButton onClose={view.onClose} />} />
          <ItemNotFound />
        </>
      ) : (
        <OwnedItemDetailView {...view} portfolio={state} />
      )}
    </FullScreenPageModal>
  )
}
