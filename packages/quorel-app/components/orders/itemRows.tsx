import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons, ItemImageArea } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { ItemBoxFragment, SkuTagFragment } from '#/api/fragments/items.generated'
import { moneyUnitOf } from '#/components/billing/bill'
import { Money } from '#/components/billing/Money'
import { getSkuAwarePrice } from '#/components/items/sku'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'

const row = { display: 'flex', alignItems: 'center', gap: 4, width: 1, textAlign: 'left' }

type Item = Pick<ItemBoxFragment, 'title' | 'price' | 'paymentType'> & {
  /** The variant that was chosen; it gives the price. */
  sku: Pick<SkuTagFragment, 'price' | 'unitName'> | null
}

interface ItemRowProps {
  item: Item
  image?: string | null
  unitName?: string | null
  /** Makes the row a link, with an arrow. */
  href?: string
  titleLines?: number
  children?: ReactNode
}

/** Picture, title, variant and price of one piece. */
export function ItemRow({ item, image, unitName, href, titleLines = 2, children }: ItemRowProps) {
  const content = (
    <>
      {image ? (
        <Box aria-hidden sx={{ display: 'flex' }}>
          <ItemImageArea size="small" src={image} />
        </Box>
      ) : (
        <Box sx={{ flexShrink: 0, width: 60, height: 96, bgcolor: 'grey.100' }} />
      )}
      <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
        <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 2 }}>
          <Typography variant="subtitle1" component="p" sx={styleMixins.lineCamp(titleLines)}>
            {item.title}
          </Typography>
          {href && <Icons.RightArrow sx={{ fontSize: 16, color: 'text.hint' }} />}
        </Stack>
        {unitName && (
          <Typography variant="caption" color="textSecondary">
            {unitName}
          </Typography>
        )}
        <Money amount={getSkuAwarePrice(item).price} unit={moneyUnitOf(item.paymentType)} size="small" />
        {children}
      </Stack>
    </>
  )
  return href ? (
    <ButtonBase href={href} sx={row}>
      {content}
    </ButtonBase>
  ) : (
    <Box sx={row}>{content}</Box>
  )
}

type Picture = NonNullable<NonNullable<ItemBoxFragment['thumbnail']>['front']>

interface PurchasedProps<FrontSize extends keyof Picture, UnitSize extends keyof Picture> {
  item:
    | (Item & {
        thumbnail: { front: Pick<Picture, FrontSize> | null } | null
        sku: { thumbnail: Pick<Picture, UnitSize> | null } | null
      })
    | null
  quantity: number
  href?: string
}

/** A line of `orderLines`. */
export function PurchaseItemRow({
  item,
  quantity,
  href,
}: PurchasedProps<'smallUri' | 'uri', 'smallUri' | 'uri'>) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  if (!item) return null
  const front = item.thumbnail?.front
  return (
    <ItemRow item={item} image={front?.smallUri ?? front?.uri} unitName={item.sku?.unitName} href={href}>
      <Typography variant="caption">{t('itemQuantity', { quantity })}</Typography>
    </ItemRow>
  )
}

/** What was bought of an item, or of its variant `sku`. */
export function PurchaseCompleteItemRow({ item, quantity, href }: PurchasedProps<'mediumUri', 'uri'>) {
  const { t } = useTranslator('storeItemPurchaseComplete')
  if (!item) return null
  const { sku, thumbnail } = item
  return (
    <ItemRow
      item={item}
      image={sku?.thumbnail?.uri ?? thumbnail?.front?.mediumUri}
      unitName={sku?.unitName}
      href={href}
    >
      <Typography variant="caption">{t('itemQuantity', { quantity })}</Typography>
    </ItemRow>
  )
}
