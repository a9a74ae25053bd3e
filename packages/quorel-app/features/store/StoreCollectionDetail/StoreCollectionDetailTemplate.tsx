import { CollectionShop } from '#/components/collections/CollectionShop'
import type { ViewProps } from '#/components/page'
import type { useStoreCollectionDetail } from './useStoreCollectionDetail'

export const StoreCollectionDetailTemplate = (props: ViewProps<typeof useStoreCollectionDetail>) => (
  <CollectionShop
    {...props}
    namespace="storeCollectionDetail"
    header={{ defaultBackPage: props.state.storePath }}
  />
)
