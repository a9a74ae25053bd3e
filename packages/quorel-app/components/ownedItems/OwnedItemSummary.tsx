import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton, Icons } from 'quorel-ui'
import { memo } from 'react'
import { ItemFact, ItemFacts } from '#/components/items/ItemFact'
import type { Holding } from '#/components/items/itemRecords'
import { ThroughTicketChip } from '#/components/items/ThroughTicketChip'
import { useTranslator } from '#/i18n/useTranslator'
import { nftItemsPath, offersNfts } from './ownedItemActions'

export const OwnedItemSummary = memo(function OwnedItemSummary({
  portfolio,
}: {
  portfolio?: Holding | null
}) {
  const { t } = useTranslator('ownedItemDetail')
  const item = portfolio?.item
  const rarity = item?.rarity?.name
  return (
    <Stack spacing={2} sx={{ alignItems: 'center', textAlign: 'center' }}>
      <Stack direction="row" sx={{ gap: 2, alignItems: 'center' }}>
        {offersNfts() && item?.nft?.chains && (
          <IconButton.Nft
            size="small"
            aria-label={t('nftLabel')}
            href={item.id ? nftItemsPath(item.id) : '#'}
          />
        )}
        {portfolio?.isUserProtected && <Icons.UniqueProtect titleAccess={t('protect')} />}
        <div>
          <Typography variant="h4" component="h1" sx={{ overflowWrap: 'anywhere' }}>
            {item?.title}
          </Typography>
          <Stack direction="row" sx={{ gap: 2, mt: 1, alignItems: 'center', justifyContent: 'center' }}>
            {item?.sku && (
              <Typography variant="body2" color="textSecondary">
                {item.sku.unitName}
              </Typography>
            )}
            {item?.metadata?.ticket?.isThroughTicket && <ThroughTicketChip />}
          </Stack>
        </div>
      </Stack>
      <ItemFacts>
        {rarity && (
          <ItemFact label={t('rarity')} picture={item.rarityIconImage?.smallUri}>
            {t(rarity, rarity)}
          </ItemFact>
        )}
        <ItemFact label={t('possessionNumber')}>{portfolio?.number}</ItemFact>
      </ItemFacts>
    </Stack>
  )
})
