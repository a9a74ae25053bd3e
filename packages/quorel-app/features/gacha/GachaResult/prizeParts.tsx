import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { ItemFact, ItemFacts } from '#/components/items/ItemFact'
import { rarityGlowStyle } from '#/components/items/rarityGlow'
import { useTranslator } from '#/i18n/useTranslator'
import { isGachaStockCountHidden } from '#/shell/config/tenantTraits'
import type { RewardItem } from './reveal'

export const prizeColumn = {
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 4,
  p: 5,
}

type Size = { width: number; height: number }

/** An item's front over the glow of its rarity. */
export function PrizePicture({
  item,
  square,
  tall,
}: Pick<RewardItem, 'item'> & { square: Size; tall: Size }) {
  const src = item?.thumbnail?.front?.mediumUri
  const layer = { position: 'absolute', inset: 0, width: 1, height: 1, borderRadius: 1 }
  return (
    <Box sx={{ position: 'relative', ...(item?.thumbnailType === 'square' ? square : tall) }}>
      <Box sx={{ ...layer, ...rarityGlowStyle(item?.rarity?.id, 50) }} />
      {src && <Box component="img" src={src} alt="" sx={{ ...layer, objectFit: 'contain' }} />}
    </Box>
  )
}

export const PrizeTitle = ({ item }: Pick<RewardItem, 'item'>) => (
  <Typography variant="h4" component="h2" align="center" sx={{ mt: 3, overflowWrap: 'anywhere' }}>
    {item?.title}
  </Typography>
)

export function PrizeFacts({ rewardItem: { item, userItem } }: { rewardItem: RewardItem }) {
  const { t } = useTranslator('gachaResult')
  const icon = item?.rarityIconImage?.smallUri
  return (
    <ItemFacts sx={{ columnGap: 6 }}>
      {item?.rarity && (
        <ItemFact label={t('rarity')}>
          {icon && <img src={icon} alt="" height={20} />}
          {item.rarity.name && t(item.rarity.name, item.rarity.name)}
        </ItemFact>
      )}
      <ItemFact label={t('numberOfPossessions')}>
        {userItem?.number ?? 0}
        {isGachaStockCountHidden() ? t('possessionUnit') : ` / ${item?.issuedNumber ?? '∞'}`}
      </ItemFact>
    </ItemFacts>
  )
}
