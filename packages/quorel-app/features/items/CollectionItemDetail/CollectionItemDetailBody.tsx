import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, EmphasizedNumber, Icons, PointDisplay } from 'quorel-ui'
import type { SyntheticEvent } from 'react'
import { ItemActionBar } from '#/components/items/ItemActionBar'
import { ItemCard } from '#/components/items/ItemCard'
import { heightBelowHeader, safeAreaInsets } from '#/components/layout/styleMixins'
import { useLoginGate } from '#/components/login/loginGate'
import { storeItemPrice } from '#/components/store/storeItem'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { CollectionItemDetailQuery } from './CollectionItemDetail.generated'
import { ItemGachaList } from './ItemGachaList'

type Item = NonNullable<CollectionItemDetailQuery['item']>

const { modules } = runtimeConfig

export function CollectionItemDetailBody({ item, onNextStep }: { item: Item; onNextStep: () => void }) {
  const { t } = useTranslator('collectionItemDetail')
  const { handleLoginModal } = useLoginGate()
  const artistId = item.issuedArtist?.id ?? ''
  const isTraded = modules.trade && !item.hideSalesNumber && !item.sku

  return (
    <Stack sx={{ minHeight: `calc(${heightBelowHeader} - ${safeAreaInsets.safeAreaBottom})` }}>
      <Stack sx={{ flex: 1, justifyContent: 'center', px: 5, py: 4 }}>
        <ItemCard item={item} noItem>
          {item.collection?.isPublishOnStore ? (
            <StorePanel item={item} artistId={artistId} />
          ) : (
            isTraded && (
              <Button variant="outlined" size="large" onClick={handleLoginModal<SyntheticEvent>(onNextStep)}>
                {t('checkWhoCanTrade')}
              </Button>
            )
          )}
        </ItemCard>
      </Stack>
      {modules.gacha && <ItemGachaList gachas={item.gachas} artistId={artistId} />}
      <ItemActionBar
        transparent
        itemId={item.id}
        artistId={artistId}
        pageName="collection_item_detail"
        startItems={[{ type: 'itemInfo', onClick: handleLoginModal() }]}
        endItems={[{ type: 'comment', title: item.commentCount ?? 0 }]}
      />
    </Stack>
  )
}

function StorePanel({ item, artistId }: { item: Item; artistId: string }) {
  const { t } = useTranslator('collectionItemDetail')
  const price = storeItemPrice(item) ?? 0
  return (
    <ButtonBase
      href={generatePath(routes.ArtistStoreItemDetail, { artistId, itemId: item.id })}
      sx={{ gap: 3, minHeight: 56, px: 4, borderRadius: 2, bgcolor: 'grey.50' }}
    >
      <Typography variant="h6" component="span" sx={{ flex: 1 }}>
        {t('buyInStore')}
      </Typography>
      {item.paymentType === 'cash' ? (
        <EmphasizedNumber variant="h4">￥{price}</EmphasizedNumber>
      ) : (
        <PointDisplay point={price} size="medium" />
      )}
      <Icons.RightArrow fontSize="xSmall" />
    </ButtonBase>
  )
}
