import { Icons } from 'quorel-ui'
import type { ComponentType } from 'react'
import { MissionLabel } from '#/api/enumerations/missions'
import { itemInformationPath } from '#/components/items/itemPaths'
import type { HeldItem, Holding } from '#/components/items/itemRecords'
import { toSkuUrlId } from '#/components/items/sku'
import { type RuntimeConfig, runtimeConfig } from '#/shell/config/runtimeConfig'
import { isItemInfoButtonHidden } from '#/shell/config/tenantTraits'
import { withoutHidden } from '#/shell/data/entries'
import { generatePath, generateQueryPath, routes } from '#/shell/navigation/routes'

export interface OwnedItemActionBarProps
  extends Partial<Pick<HeldItem, 'sku' | 'commentCount' | 'relatedMissions' | 'isResaleAvailable'>>,
    Partial<Pick<Holding, 'isUserProtected'>> {
  itemId: string
  artistId: string
  issuableNft?: boolean
  hiddenItemInfo?: boolean
  isResaled?: boolean
  onClickMerch?: () => void
  onClickExpansion?: () => void
  onClickProtectUserItem?: () => unknown
}

type Tenant = Pick<RuntimeConfig, 'modules' | 'applicationType' | 'applicationKey'>

interface Action {
  /** A key of `ownedItemDetail`. */
  label: string
  Icon: ComponentType
  href?: string
  onClick?: () => unknown
  hidden?: boolean
  disabled?: boolean
  isNew?: boolean
}

/** A standalone tenant has no page for an item's NFTs. */
export const offersNfts = ({ modules, applicationType }: Tenant = runtimeConfig) =>
  modules.nft && applicationType !== 'standalone'

export const nftItemsPath = (itemId: string) => generatePath(routes.OwnedItemNftItems, { itemId })

/** What the bar of an owned item offers: `buttons` in its row, `entries` in its menu. */
export function ownedItemActions(item: OwnedItemActionBarProps, tenant: Tenant = runtimeConfig) {
  const { itemId, artistId, sku, relatedMissions } = item
  const buttons: Action[] = [
    {
      label: 'itemInfo',
      Icon: Icons.ItemInfo,
      href: itemInformationPath({ id: itemId, sku }),
      hidden: item.hiddenItemInfo || isItemInfoButtonHidden(tenant.applicationKey),
    },
    { label: 'expansion', Icon: Icons.Zoom, onClick: item.onClickExpansion, hidden: !item.onClickExpansion },
    { label: 'merch', Icon: Icons.Delivery, onClick: item.onClickMerch, hidden: !item.onClickMerch },
    {
      label: 'mission',
      Icon: Icons.Mission,
      href: generatePath(routes.ItemMissions, { artistId, itemId }),
      disabled: !relatedMissions?.length,
      isNew: relatedMissions?.some((mission) => mission?.label === MissionLabel.New),
    },
  ]
  const entries: Action[] = [
    {
      label: item.isUserProtected ? 'protectLabel' : 'unprotectLabel',
      Icon: Icons.Protect,
      onClick: item.onClickProtectUserItem,
      hidden: !tenant.modules.trade || !item.onClickProtectUserItem,
    },
    {
      label: item.isResaled ? 'resaleLabelResaleOn' : 'resaleLabel',
      Icon: Icons.Resale,
      href: item.isResaled
        ? generatePath(routes.ResaleManagement)
        : generateQueryPath(routes.ResaleCreate, { itemId }, { skuId: toSkuUrlId(sku?.id ?? '') }),
      hidden: !item.isResaleAvailable,
    },
    {
      label: 'nftLabel',
      Icon: Icons.Nft,
      href: nftItemsPath(itemId),
      hidden: !(offersNfts(tenant) && item.issuableNft),
    },
  ]
  return { buttons: withoutHidden(buttons), entries: withoutHidden(entries) }
}
