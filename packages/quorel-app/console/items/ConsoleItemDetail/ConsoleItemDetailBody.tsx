import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { EmphasizedNumber, IconButton } from 'quorel-ui'
import { useState } from 'react'
import { ItemType } from '#/api/enumerations/items'
import { ItemFact, ItemFacts } from '#/components/items/ItemFact'
import { ItemFaces } from '#/components/ownedItems/OwnedItemFrame'
import { ItemResourceViewer } from '#/components/viewer/ItemResourceViewer'
import { useScreenProtection } from '#/components/viewer/screenProtection'
import { ConsoleItemPrice } from '#/console/shared/items/ConsoleItemRow'
import { ConsoleItemStatusChips, SkuCountChip } from '#/console/shared/items/ConsoleItemStatusChips'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { bodyOf } from './itemBodies'
import type { DetailItem } from './useConsoleItemDetail'

interface ConsoleItemDetailBodyProps {
  /** Without it the body is its own placeholder. */
  item?: DetailItem
  onPlay?: () => void
  onOpenTicketSheet?: () => void
}

export function ConsoleItemDetailBody({ item, onPlay, onOpenTicketSheet }: ConsoleItemDetailBodyProps) {
  const [isFlipped, setFlipped] = useState(false)
  const [viewer, setViewer] = useState<'face' | 'images'>()
  useScreenProtection(item?.type === ItemType.Video)
  const card = { isFlipped, onReverseThumbnail: () => setFlipped(!isFlipped) }
  const { Control } = bodyOf(item?.type)

  return (
    <Stack sx={{ flex: 1, gap: 4, px: 5, py: 4, alignItems: 'center', justifyContent: 'center' }}>
      <ItemFaces
        {...card}
        item={item}
        loading={!item}
        onPlay={onPlay}
        onOpenFullScreen={() => setViewer('face')}
        onOpenMultipleImage={() => setViewer('images')}
      />
      {item ? (
        <>
          <ConsoleItemStatusChips {...item} isThroughTicket={item.metadata?.ticket?.isThroughTicket} />
          <ConsoleItemHead item={item} />
          <Control {...card} item={item} onOpenTicketSheet={onOpenTicketSheet} />
          <ItemResourceViewer
            open={!!viewer}
            showMultipleImage={viewer === 'images'}
            onClose={() => setViewer(undefined)}
            isDrm={item.isDrm}
            thumbnail={item.thumbnail}
            images={item.images}
            isFlipped={isFlipped}
          />
        </>
      ) : (
        <>
          <Stack sx={{ width: 250, height: 96, gap: 2, justifyContent: 'center' }}>
            <Skeleton variant="medium" />
            <Skeleton variant="small" />
          </Stack>
          <Skeleton variant="circular" width={30} height={30} />
        </>
      )}
    </Stack>
  )
}

function ConsoleItemHead({ item }: { item: DetailItem }) {
  const { t } = useTranslator('consoleItemDetail')
  return (
    <Stack sx={{ alignItems: 'center', gap: 2 }}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 1 }}>
        {item.nft?.chains && (
          <IconButton.Nft
            size="small"
            aria-label="NFT"
            href={generatePath(routes.OwnedItemNftItems, { itemId: item.id })}
          />
        )}
        <Typography variant="h4" component="h1" align="center" sx={{ overflowWrap: 'anywhere' }}>
          {item.title}
        </Typography>
      </Stack>
      {item.skuSettings && <SkuCountChip number={item.skuSettings.units?.length} />}
      <ItemFacts sx={{ columnGap: 6 }}>
        {!!item.price && (
          <ItemFact label={t('price')}>
            <ConsoleItemPrice item={item} yenSign="￥" />
          </ItemFact>
        )}
        <ItemFact label={t('remainingQuantityPerTotal')}>
          <EmphasizedNumber variant="h4">
            {item.formattedRemainingNumber || '0'}/{item.issuedNumber || '∞'}
          </EmphasizedNumber>
        </ItemFact>
      </ItemFacts>
    </Stack>
  )
}
