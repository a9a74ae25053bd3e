import Stack from '@mui/material/Stack'
import { useState } from 'react'
import type { ItemDetailBoxFragment } from '#/api/fragments/items.generated'
import { ItemActionBar } from '#/components/items/ItemActionBar'
import { ItemCard } from '#/components/items/ItemCard'
import { itemInformationPath } from '#/components/items/itemPaths'
import { NotTradeableNotice } from '#/components/items/NotTradeableNotice'
import { heightBelowHeader, safeAreaInsets } from '#/components/layout/styleMixins'
import { useLoginGate } from '#/components/login/loginGate'
import type { ViewProps } from '#/components/page'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import type { useUserItemDetail } from './useUserItemDetail'

type Props = Omit<ViewProps<typeof useUserItemDetail>['state'], 'detail'> & {
  item: ItemDetailBoxFragment
  avatarUri?: string | null
}

export function UserItemDetailBody({ item, itemId, userId, disabledTrade, ...card }: Props) {
  const { router } = useRouteNavigation()
  const { handleLoginModal } = useLoginGate()
  const [isExplaining, setExplaining] = useState(false)
  const trade = () =>
    disabledTrade
      ? setExplaining(true)
      : router.push(generatePath(routes.SerialNumberSelect, { itemId, userId }))

  return (
    <Stack sx={{ minHeight: `calc(${heightBelowHeader} - ${safeAreaInsets.safeAreaBottom})` }}>
      <Stack sx={{ flex: 1, justifyContent: 'center', px: 5, py: 4 }}>
        <ItemCard
          item={item}
          noItem={!card.hasItem}
          possessionNumber={card.posessionNumber}
          avatarUri={card.avatarUri}
        />
      </Stack>
      <ItemActionBar
        transparent
        itemId={itemId}
        artistId={item.issuedArtist?.id ?? ''}
        pageName="user_item_detail"
        startItems={[
          { type: 'itemInfo', href: itemInformationPath(item, userId), onClick: handleLoginModal() },
          {
            type: 'trade',
            hidden: item.hideSalesNumber,
            active: disabledTrade ? false : undefined,
            onClick: handleLoginModal(trade),
          },
        ]}
        endItems={[{ type: 'comment', title: item.commentCount ?? 0 }]}
      />
      <NotTradeableNotice open={isExplaining} item={item} onClose={() => setExplaining(false)} />
    </Stack>
  )
}
