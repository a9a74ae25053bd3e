import { useQuery } from '@apollo/client/react'
import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { useState } from 'react'
import { ItemType } from '#/api/enumerations/items'
import type { ItemDetailBoxFragment } from '#/api/fragments/items.generated'
import { FlipCardImageArea } from '#/components/items/FlipCardImageArea'
import { ItemActionBar } from '#/components/items/ItemActionBar'
import { ItemCard } from '#/components/items/ItemCard'
import { ItemDetailBody, ItemDetailBodySkeleton } from '#/components/items/ItemDetailBody'
import { ItemTileGrid } from '#/components/items/ItemTileGrid'
import { ItemTypeBadge } from '#/components/items/ItemTypeBadge'
import { OwnedItemTile } from '#/components/items/OwnedItemTile'
import { GrowLightFrame, GrowLightWrapper, RareGrowLightFrame } from '#/components/items/rarityGlow'
import { ThroughTicketChip } from '#/components/items/ThroughTicketChip'
import { itemsOf } from '#/shell/data/connection'
import { ItemPiecesDocument } from './Cards.generated'
import { Section } from './Section'

const nothing = () => {}
const held = { number: 3, isUserProtected: false, isSystemProtected: false, serials: [] }

export function ItemPieces() {
  const { data } = useQuery(ItemPiecesDocument)
  const items = itemsOf(data?.collection?.collectionItems).flatMap(({ item }) => item ?? [])
  const [card] = items
  const shirt = items.find(({ type }) => type === 'merch')
  if (!card) return null
  return (
    <>
      <Section title="アイテムのタイル">
        <ItemTileGrid
          nodes={items
            .slice(0, 9)
            .map((item, place) => (
              <OwnedItemTile
                key={item.id}
                item={item}
                ownedCount={place}
                noItem={!place}
                isProtected={place === 1}
                isPrinted={item.type === 'wallpaper'}
                showShadow
                showIcon
              />
            ))}
        />
        <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
          {Object.values(ItemType).map((type) => (
            <ItemTypeBadge key={type} type={type} />
          ))}
          <ThroughTicketChip />
          <ThroughTicketChip disabled />
        </Stack>
      </Section>
      <Section title="カードをめくる">
        <Stack direction="row" sx={{ gap: 7, flexWrap: 'wrap' }}>
          {['common', 'rare', 'superrare', 'ultrarare', 'limited'].map((rarityId) => (
            <Reveal key={rarityId} card={card} rarityId={rarityId} />
          ))}
          <Box sx={{ position: 'relative' }}>
            <GrowLightFrame emphasisRarityId="ultrarare" />
            <FlipCardImageArea imageAreaProps={{ thumbnail: card.thumbnail, size: 'medium-small' }} />
          </Box>
        </Stack>
        <ItemCard item={card} possessionNumber={3} />
        <ItemActionBar
          itemId={card.id}
          startItems={[
            { type: 'itemInfo' },
            { type: 'serial', disabled: true },
            { type: 'trade', active: false, onClick: nothing },
            { type: 'protect', active: true, onClick: nothing },
            { type: 'share', onClick: nothing },
          ]}
          endItems={[{ type: 'comment', title: 12 }]}
        />
      </Section>
      <Section title="アイテムの詳細">
        <ItemDetailBody
          userItem={{ ...held, item: card }}
          formattedSerialNumber="#0012"
          hiddenPurchaseLimit={false}
          viewable
          onClickShare={nothing}
        />
        {shirt && (
          <ItemDetailBody userItem={{ ...held, item: shirt }} isMerch showPreSale hiddenSupplementLink />
        )}
        <ItemDetailBodySkeleton />
      </Section>
    </>
  )
}

function Reveal({ card, rarityId }: { card: ItemDetailBoxFragment; rarityId: string }) {
  const [flipped, setFlipped] = useState(false)
  const frame = { flipped, emphasisRarityId: rarityId }
  return (
    <Box sx={{ position: 'relative' }}>
      {rarityId === 'limited' ? (
        <RareGrowLightFrame {...frame} animationTime={5000} />
      ) : (
        <GrowLightWrapper {...frame} animationTime={1000} />
      )}
      <FlipCardImageArea
        flipProps={{ isFlipped: !flipped }}
        imageAreaProps={{
          thumbnail: card.thumbnail,
          size: 'medium-small',
          onClick: () => setFlipped(!flipped),
        }}
      />
    </Box>
  )
}
