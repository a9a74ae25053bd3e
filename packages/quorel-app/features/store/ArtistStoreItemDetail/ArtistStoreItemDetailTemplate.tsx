import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { Suspense, useState } from 'react'
import { ItemType } from '#/api/enumerations/items'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { ItemDetailBody, ItemDetailBodySkeleton } from '#/components/items/ItemDetailBody'
import { TicketNote } from '#/components/items/TicketNote'
import { LowerParts } from '#/components/layout/LowerParts'
import { onDemand, type ViewProps } from '#/components/page'
import { PrepaidPointChargeSheet } from '#/components/points/PrepaidPointChargeSheet'
import { PageState } from '#/components/states/PageState'
import { WalletConnectNotice } from '#/components/wallet/WalletConnectNotice'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { generatePath, routes } from '#/shell/navigation/routes'
import { StoreBalanceChip } from '../StoreBalanceChip'
import { StorePage } from '../StorePage'
import { AcquireConfirmModal, NftInfoModal } from './itemDialogs'
import { RelatedStoreItems } from './itemSections'
import { SkuSelectionDrawer } from './SkuSelectionDrawer'
import { SkuTypeList } from './SkuTypeList'
import { PreSaleBar, StoreItemPurchaseBar, StoreItemPurchaseBarSkeleton } from './StoreItemPurchaseBar'
import { ResaleBar, StoreItemSalesNotice } from './StoreItemSalesNotice'
import type { useArtistStoreItemDetail } from './useArtistStoreItemDetail'
import { pageName } from './useItemEvents'
import type { ShownItem } from './useStoreItem'

const { modules } = runtimeConfig

// Its forms bring the rules' library, which the item needn't wait for.
const PurchaseStepSheet = onDemand(() => import('./sheet/PurchaseStepSheet'))

// A holding's facts are for its owner.
const nothingHeld = { number: 0, isUserProtected: false, isSystemProtected: false, serials: null }

type Props = ViewProps<typeof useArtistStoreItemDetail>
type ItemProps = Props & { item: ShownItem }

export function ArtistStoreItemDetailTemplate(props: Props) {
  const { artistId, page, point, purchase } = props.state
  const [isCharging, setCharging] = useState(false)
  const openCharge = () => setCharging(true)
  if (!modules.item) return <NotFoundPage useNextRouter={false} />

  const bar = page.data
    ? purchase.bar && <Bar {...props} item={page.data} />
    : page.status !== 'missing' && <StoreItemPurchaseBarSkeleton />

  return (
    <StorePage
      artistId={artistId}
      header={{
        defaultBackPage: artistId ? generatePath(routes.ArtistTop, { artistId }) : undefined,
        right: <StoreBalanceChip point={point} onClick={openCharge} />,
      }}
      customNavigation={bar}
    >
      <PageState of={page} placeholder={<ItemDetailBodySkeleton hiddenSupplementLink />}>
        {(item) => (
          <>
            <Body {...props} item={item} />
            <LowerParts>
              {modules.store && <RelatedStoreItems search={props.state.related} />}
              <Layers {...props} item={item} onOpenCharge={openCharge} />
            </LowerParts>
          </>
        )}
      </PageState>
      <PrepaidPointChargeSheet
        open={isCharging}
        onClose={() => setCharging(false)}
        pageName="artistStoreDetail"
        purchasePageName={pageName}
      />
    </StorePage>
  )
}

function Body({ item, state, onSelectUnit, onClickShare, onOpenNftInfo }: ItemProps) {
  const { t } = useTranslator('storeItemDetail')
  const { purchase, unit, user } = state
  return (
    <Stack sx={{ gap: 5, pb: 6 }}>
      {modules.nft && purchase.needsWallet && (
        <WalletConnectNotice
          connection={state.wallet}
          text={t('nftConnectTitle')}
          buttonText={t('nftConnect')}
        />
      )}
      <Box>
        <ItemDetailBody
          userItem={{ ...nothingHeld, item }}
          userId={user?.id}
          viewable
          showPreSale={!!item.preSale}
          skuUnit={unit}
          hiddenPurchaseLimit={false}
          purchaseLimitByUser={purchase.limitByUser}
          hiddenInfo={item.hideSalesNumber}
          hidden={{ trade: true, expansion: true }}
          isPickUp={item.collection?.isEventPickup}
          isMerch={item.type === ItemType.Merch}
          onClickNftIcon={onOpenNftInfo}
          onClickShare={onClickShare}
        />
      </Box>
      {!item.preSale && (
        <SkuTypeList item={item} value={unit?.id} disabled={purchase.disabled} onSelect={onSelectUnit} />
      )}
      <TicketNote title={t('ticketNote')} item={item} />
      <StoreItemSalesNotice item={item} skuId={unit?.id} purchase={purchase} />
    </Stack>
  )
}

function Bar({ item, state, onChangeQuantity, onPurchase }: ItemProps) {
  const { purchase, unit, quantity } = state
  if (purchase.bar === 'preSale') return <PreSaleBar item={item} />
  if (purchase.bar === 'resale') return <ResaleBar item={item} skuId={unit?.id} purchase={purchase} />
  return (
    <StoreItemPurchaseBar
      {...{ item, purchase, quantity, onChangeQuantity, onPurchase }}
      loading={state.addingToCart || state.loadingItemWithSku}
    />
  )
}

function Layers({
  item,
  state,
  onClose,
  onOpenCharge,
  ...actions
}: ItemProps & { onOpenCharge: () => void }) {
  const { layer, purchase, unit, quantity } = state
  return (
    <>
      <SkuSelectionDrawer
        {...{ item, purchase, quantity }}
        mode={layer === 'cart' || layer === 'buyNow' ? layer : undefined}
        skuId={unit?.id}
        loading={state.addingToCart}
        onSelect={actions.onSelectUnit}
        onChangeQuantity={actions.onChangeQuantity}
        onPurchase={actions.onPurchase}
        onClose={() => onClose('cart', 'buyNow')}
      />
      <Suspense>
        <PurchaseStepSheet
          {...{ item, quantity }}
          open={layer === 'order'}
          sku={unit}
          price={purchase.price}
          bill={state.bill}
          lack={state.lack}
          user={state.user}
          balance={state.point ?? 0}
          paymentSource={state.paymentSource}
          ordering={state.ordering}
          onPurchaseItem={actions.onPurchaseItem}
          onOpenPointPurchaseDrawer={onOpenCharge}
          onClose={() => onClose('order')}
        />
      </Suspense>
      <AcquireConfirmModal
        open={layer === 'acquire'}
        name={item.title ?? ''}
        purchaseNumber={quantity}
        itemPurchasing={state.itemPurchasing}
        onClick={actions.onAcquire}
        onClose={actions.onCancelAcquire}
      />
      <NftInfoModal open={layer === 'nftInfo'} onClose={() => onClose('nftInfo')} />
    </>
  )
}
