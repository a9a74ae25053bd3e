import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { FailureLine } from '#/components/states/FailureLine'
import { PageState } from '#/components/states/PageState'
import { WalletConnectDialogs } from '#/components/wallet/WalletConnectDialogs'
import { ConsoleList } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { ConsoleItemRow, ConsoleItemRowSkeleton } from '#/console/shared/items/ConsoleItemRow'
import { MoreMenu } from '#/console/shared/MoreMenu'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { shownNftSetting } from '../shownNftSetting'
import { useCollectionLink } from '../useCollectionLink'
import {
  CollectionDetailSummary,
  CollectionNftSettingBox,
  ConsoleCollectionDetailSkeleton,
} from './collectionSections'
import { ItemOrderingModal } from './ItemOrderingModal'
import { ItemSelectionModal } from './ItemSelectionModal'
import type { ConsoleCollectionDetailProps } from './useConsoleCollectionDetail'

export function ConsoleCollectionDetailTemplate(props: ConsoleCollectionDetailProps) {
  const { t } = useTranslator('consoleCollectionDetail')
  const { collectionId, collection, items, isNft, isSelecting, addingStep, connection } = props.state
  const nft = shownNftSetting(collection.data)
  const menu = [
    ...useCollectionLink(collectionId, 'consoleCollectionDetail'),
    { label: t('edit'), onClick: props.onEdit },
    ...(nft ? [] : [{ label: t('remove'), onClick: props.onRemove }]),
  ]
  const placeholder = (
    <>
      <ConsoleCollectionDetailSkeleton />
      <Box sx={{ display: 'grid', gap: 4, p: 5 }}>
        <Skeleton width={120} />
        <ConsoleItemRowSkeleton />
        <ConsoleItemRowSkeleton />
        <ConsoleItemRowSkeleton />
      </Box>
    </>
  )

  return (
    <ConsolePage
      back={routes.ConsoleCollections}
      title={collection.data?.title}
      actions={collection.data && <MoreMenu inHeader entries={menu} />}
    >
      <FailureLine error={collection.error ? undefined : connection.error} />
      <PageState of={collection} placeholder={placeholder}>
        {(shown) =>
          connection.inAppWalletLoading ? (
            placeholder
          ) : (
            <>
              <CollectionDetailSummary collection={shown} />
              {nft && <CollectionNftSettingBox nft={nft} />}
              <RegisteredItemList {...props} />
            </>
          )
        }
      </PageState>
      {isSelecting && (
        <ItemSelectionModal
          rules={{ isNft, registeredIds: items.items.map(({ id }) => id) }}
          onPick={props.onSelectItems}
          onClose={props.onCloseSelection}
        />
      )}
      {addingStep && <ItemOrderingModal step={addingStep} isNft={isNft} />}
      <WalletConnectDialogs connection={connection} onChooseMetamask={props.onConnectMetamask} />
    </ConsolePage>
  )
}

function RegisteredItemList({ state, ...actions }: ConsoleCollectionDetailProps) {
  const { t } = useTranslator('consoleCollectionDetail')
  return (
    <Box sx={{ px: 5, pt: 5 }}>
      <Typography variant="h5" component="h2">
        {t('registeredItem')}
      </Typography>
      <ConsoleList
        list={state.items}
        skeleton={<ConsoleItemRowSkeleton />}
        skeletonCount={3}
        emptyMessage={t('emptyItemMessage')}
        add={{ onClick: actions.onAdd }}
      >
        {(item) => (
          <ConsoleItemRow
            key={item.id}
            item={item}
            artistId={state.artistId}
            showIcon
            menuLabel={{ deleteLabel: t('deleteItemFormCollection') }}
            onToggleActive={actions.onToggleActive}
            onToggleSelling={actions.onToggleSelling}
            onRemove={actions.onRemoveItemFromCollection}
          />
        )}
      </ConsoleList>
    </Box>
  )
}
