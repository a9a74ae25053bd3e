import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons, ItemImageArea, ItemImageAreaSkeleton, SkeletonText } from 'quorel-ui'
import type { StoreItemCompleteDetailFragment } from '#/api/fragments/items.generated'
import { ItemFact, ItemFacts } from '#/components/items/ItemFact'
import { ownedItemPath } from '#/components/items/itemPaths'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { StorePage } from '../StorePage'
import type { useStoreItemCompleteFree } from './useStoreItemCompleteFree'

const column = { alignItems: 'center', gap: 3, py: 6, textAlign: 'center' }

export function StoreItemCompleteFreeTemplate({ state }: ViewProps<typeof useStoreItemCompleteFree>) {
  const { t } = useTranslator('storeItemPurchaseComplete')
  const { artistId, portfolio } = state
  const title = portfolio.data && t(state.isFreeItem ? 'obtainTitle' : 'purchaseTitle')

  return (
    // Until there are buttons, the header is the only way out.
    <StorePage artistId={artistId} header={{ back: portfolio.status === 'failed', title }}>
      <PageState of={portfolio} placeholder={<Placeholder />}>
        {({ item, number }) => (
          <Stack sx={column}>
            <ItemImageArea size="large" src={item.thumbnail?.front?.mediumUri} />
            <div>
              <Typography variant="h4" component="h2">
                {item.title}
              </Typography>
              <Typography variant="body2" color="textSecondary">
                {item.sku?.unitName}
              </Typography>
            </div>
            <RarityAndCount item={item} number={number} />
            <Button
              variant="outlined"
              size="small"
              startIcon={<Icons.Reply />}
              aria-label={`${t('frame:reply')} ${item.commentCount ?? 0}`}
              href={generatePath(routes.ItemComment, { itemId: item.id })}
            >
              {item.commentCount ?? 0}
            </Button>
            <Stack sx={{ mt: 4, gap: 3 }}>
              <Button size="main" href={ownedItemPath(item)}>
                {t('checkTheItem')}
              </Button>
              <Button variant="text" href={generatePath(routes.ArtistStore, { artistId })}>
                {t('continueToBuy')}
              </Button>
              <Button variant="text" href={generatePath(routes.ArtistTop, { artistId })}>
                {t('toTop')}
              </Button>
            </Stack>
          </Stack>
        )}
      </PageState>
    </StorePage>
  )
}

function RarityAndCount({ item, number }: { item: StoreItemCompleteDetailFragment; number: number }) {
  const { t } = useTranslator('storeItemPurchaseComplete')

  const rarity = item.rarity?.name
  return (
    <ItemFacts>
      {item.rarity && (
        <ItemFact label={t('rarity')} picture={item.rarityIconImage?.smallUri}>
          {rarity ? t(rarity, rarity) : '-'}
        </ItemFact>
      )}
      <ItemFact label={t('possessionNumber')}>
        {item.hideSalesNumber ? number : `${number}/${item.issuedNumber || '∞'}`}
      </ItemFact>
    </ItemFacts>
  )
}

const Placeholder = () => (
  <Stack sx={column}>
    <ItemImageAreaSkeleton size="large" />
    <Box sx={{ width: 175 }}>
      <SkeletonText variant="medium" numberOfLine={3} />
    </Box>
  </Stack>
)
