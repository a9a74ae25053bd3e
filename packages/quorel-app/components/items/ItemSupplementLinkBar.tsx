import Stack from '@mui/material/Stack'
import { Icons } from 'quorel-ui'
import { useState } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isItemInfoButtonHidden } from '#/shell/config/tenantTraits'
import { BarButton } from './BarButton'
import { ItemCommentLink } from './ItemCommentLink'
import { itemInformationPath } from './itemPaths'
import { type DetailedItem, isTradeBlocked, type TradeFacts } from './itemRecords'
import { NotTradeableNotice } from './NotTradeableNotice'

export interface ItemSupplementLinkBarProps {
  userItem?: (TradeFacts & { item: DetailedItem | null; number: number | null }) | null
  /** The owner, when it is another user. */
  userId?: string | null
  viewable?: boolean
  hidden?: { expansion?: boolean; itemInfo?: boolean; trade?: boolean }
  /** Takes the place of the link to the item's information. */
  onClickSerial?: () => void
  onClickExpansion?: () => void
  onClickTrade?: () => void
  onClickShare?: () => void
}

const dimmed = { color: 'text.disabled', labelColor: 'text.disabled' }

export function ItemSupplementLinkBar({
  userItem,
  userId,
  viewable,
  hidden = {},
  onClickSerial,
  onClickExpansion,
  onClickTrade,
  onClickShare,
}: ItemSupplementLinkBarProps) {
  const { t } = useTranslator('userItemDetail')
  const [isExplaining, setExplaining] = useState(false)
  const item = userItem?.item
  const disabledTrade = isTradeBlocked(userItem)

  return (
    <Stack direction="row" sx={{ gap: 2, alignItems: 'center' }}>
      {!hidden.expansion && (
        <BarButton
          icon={<Icons.Expansion />}
          label={t('expansion')}
          disabled={!viewable}
          onClick={onClickExpansion}
        />
      )}
      {!hidden.itemInfo && !isItemInfoButtonHidden() && (
        <BarButton
          icon={<Icons.ItemInfo />}
          label={t('itemInfo')}
          href={onClickSerial ? undefined : itemInformationPath({ id: item?.id }, userId)}
          onClick={onClickSerial}
        />
      )}
      {onClickShare && <BarButton icon={<Icons.Share />} label={t('share')} onClick={onClickShare} />}
      {!hidden.trade && runtimeConfig.modules.trade && (
        <BarButton
          icon={<Icons.TradeRequest />}
          label={t('trade')}
          onClick={disabledTrade ? () => setExplaining(true) : onClickTrade}
          {...(disabledTrade && dimmed)}
        />
      )}
      <ItemCommentLink
        itemId={item?.id}
        artistId={item?.issuedArtist?.id ?? ''}
        commentCount={item?.commentCount}
      />
      <NotTradeableNotice open={isExplaining} item={item} onClose={() => setExplaining(false)} />
    </Stack>
  )
}
