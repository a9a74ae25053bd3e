import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { CautionText, IconButton, Icons, SerialNumber, SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { SkuTagFragment } from '#/api/fragments/items.generated'
import { useTranslator } from '#/i18n/useTranslator'
import {
  isIssuedNumberHidden,
  isItemActionBarHidden,
  isItemAttributeRowHidden,
} from '#/shell/config/tenantTraits'
import { useCurrentPathname } from '#/shell/navigation/useRouteNavigation'
import { AttributeRow, ItemTypeName } from './AttributeRow'
import { BarButton } from './BarButton'
import { ItemCarousel, slidesOf } from './ItemCarousel'
import { ItemCommentLink } from './ItemCommentLink'
import { ItemSupplementLinkBar, type ItemSupplementLinkBarProps } from './ItemSupplementLinkBar'
import { descriptionOf } from './itemRecords'
import { ThroughTicketChip } from './ThroughTicketChip'

interface AttributeProps extends Pick<ItemSupplementLinkBarProps, 'userItem'> {
  /** Hides the issued number. */
  hiddenInfo?: boolean | null
  hiddenPurchaseLimit?: boolean
  /** Shown in place of the item's own limit. */
  purchaseLimitByUser?: number | null
}

interface DeliveryProps {
  isPickUp?: boolean | null
  isMerch?: boolean | null
}

export interface ItemDetailBodyProps extends ItemSupplementLinkBarProps, AttributeProps, DeliveryProps {
  showPreSale?: boolean
  formattedSerialNumber?: string | null
  /** A comment link at the end of the attributes takes the place of the bar. */
  hiddenSupplementLink?: boolean
  skuUnit?: SkuTagFragment | null
  onClickNftIcon?: () => void
}

const preSaleNote = {
  border: 0,
  alignItems: 'center',
  justifyContent: 'center',
  minHeight: 44,
  bgcolor: 'grey.50',
}

/** The upper part of an item's page. It leaves the side margins to the page. */
export function ItemDetailBody(props: ItemDetailBodyProps) {
  const { userItem, viewable, showPreSale, formattedSerialNumber, hiddenSupplementLink, skuUnit } = props
  const { t } = useTranslator('userItemDetail')
  const pathname = useCurrentPathname()
  const item = userItem?.item
  const unitPicture = skuUnit?.thumbnail?.mediumUri
  const description = descriptionOf(item)

  return (
    <Stack spacing={3}>
      {/* Another page or another variant starts on the first slide. */}
      <ItemCarousel
        key={`${pathname} ${unitPicture}`}
        slides={slidesOf(item, unitPicture)}
        noItem={!viewable}
      />
      {!!item?.purchasableUsers?.length && <Note icon={<Icons.MembersOnly />}>{t('forLimitedUser')}</Note>}
      <Stack direction="row" sx={{ gap: 1, alignItems: 'center' }}>
        {item?.nft?.chains && <IconButton.Nft size="small" aria-label="NFT" onClick={props.onClickNftIcon} />}
        <Typography variant="h3" component="h1">
          {item?.title}
        </Typography>
      </Stack>
      {item?.metadata?.ticket?.isThroughTicket && <ThroughTicketChip />}
      <ItemDeliveryNote isMerch={props.isMerch} isPickUp={props.isPickUp} />
      {showPreSale && (
        <CautionText type="error" sx={preSaleNote}>
          {t('availableFoPreSaleNote')}
        </CautionText>
      )}
      {formattedSerialNumber && (
        <Stack direction="row" sx={{ gap: 2, alignItems: 'center' }}>
          <Typography variant="caption" sx={{ color: 'text.hint' }}>
            {t('serialNumber')}
          </Typography>
          <SerialNumber label={formattedSerialNumber} />
        </Stack>
      )}
      {description && <Typography variant="body2">{description}</Typography>}
      {!isItemAttributeRowHidden() && (
        <Stack direction="row" sx={{ alignItems: 'center' }}>
          <ItemAttributes {...props} />
          {hiddenSupplementLink && item?.id && (
            <ItemCommentLink
              itemId={item.id}
              artistId={item.issuedArtist?.id}
              commentCount={item.commentCount}
            />
          )}
        </Stack>
      )}
      {!hiddenSupplementLink && item?.id && !isItemActionBarHidden() && <ItemSupplementLinkBar {...props} />}
    </Stack>
  )
}

function ItemAttributes({
  userItem,
  hiddenInfo,
  hiddenPurchaseLimit = true,
  purchaseLimitByUser,
}: AttributeProps) {
  const { t } = useTranslator('userItemDetail')
  const item = userItem?.item
  const rarity = item?.rarity?.name
  const ownLimit = item && 'purchaseLimitByUser' in item && item.purchaseLimitByUser
  return (
    <AttributeRow
      leadingDivider
      attributes={[
        { label: t('rarity'), value: rarity && t(rarity, rarity), hidden: !rarity },
        {
          label: t('issueNumber'),
          value: item?.issuedNumber ?? '∞',
          hidden: hiddenInfo || isIssuedNumberHidden(),
        },
        {
          label: t(item?.price ? 'purchaseLimit' : 'acquisitionLimit'),
          value: purchaseLimitByUser ?? ownLimit,
          hidden: hiddenPurchaseLimit || !ownLimit || typeof item?.price !== 'number',
        },
        { label: t('possessionsNumber'), value: userItem?.number, hidden: !userItem?.number },
        { label: t('type'), value: <ItemTypeName type={item?.type} /> },
      ]}
    />
  )
}

const Note = ({ icon, children }: { icon: ReactNode; children: ReactNode }) => (
  <Stack direction="row" sx={{ gap: 1, alignItems: 'center', '& svg': { fontSize: 16 } }}>
    {icon}
    <Typography variant="subtitle2" component="p" color="textSecondary">
      {children}
    </Typography>
  </Stack>
)

export function ItemDeliveryNote({ isMerch, isPickUp }: DeliveryProps) {
  const { t } = useTranslator('storeItemDetail')
  if (!isMerch && !isPickUp) return null
  return <Note icon={<Icons.Error color="error" />}>{t(isMerch ? 'isMerch' : 'isPickupItem')}</Note>
}

const placeholderButtons = [
  ['expansion', Icons.Expansion],
  ['serial', Icons.Serial],
  ['trade', Icons.TradeRequest],
] as const

interface ItemDetailBodySkeletonProps {
  hiddenSupplementLink?: boolean
  hidden?: { expansion?: boolean; serial?: boolean; trade?: boolean }
}

export function ItemDetailBodySkeleton({ hiddenSupplementLink, hidden = {} }: ItemDetailBodySkeletonProps) {
  const { t } = useTranslator('userItemDetail')
  return (
    <Stack spacing={3}>
      <Skeleton variant="rectangular" width={280} height={280} sx={{ alignSelf: 'center' }} />
      <div>
        <SkeletonText variant="large" width="25%" />
      </div>
      <div>
        <SkeletonText variant="medium" numberOfLine={3} lastWidth="75%" />
      </div>
      <div>
        <SkeletonText variant="small" numberOfLine={2} width="50%" lastWidth="50%" />
      </div>
      {!hiddenSupplementLink && (
        <Stack direction="row" inert sx={{ gap: 2, justifyContent: 'flex-end' }}>
          {placeholderButtons.map(
            ([name, Icon]) => !hidden[name] && <BarButton key={name} icon={<Icon />} label={t(name)} />,
          )}
        </Stack>
      )}
    </Stack>
  )
}
