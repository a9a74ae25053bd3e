import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import { styled } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { Divider, Icons, ItemImageArea, ItemImageAreaSkeleton, type ItemImageSize } from 'quorel-ui'
import type { TradeBoxFragment } from '#/api/fragments/trades.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { tradeRole } from './tradeRole'

type Request = NonNullable<TradeBoxFragment['request']>
type TradeUser = Request['requestedByUser']
type Entry = NonNullable<Request['providableItems']>[number]
type TradeItem = {
  item: Pick<NonNullable<Entry['item']>, 'title' | 'ownedCount' | 'thumbnail'> | null
  itemSerial: Pick<NonNullable<Entry['itemSerial']>, 'formattedSerialNumber'> | null
}

/** What is drawn of a negotiation; one that isn't sent yet is put together from the two holdings. */
export type DrawnTrade = Pick<TradeBoxFragment, 'status' | 'formattedCreatedAt'> & {
  request: { requestedByUser: TradeUser; providableItems: readonly TradeItem[] | null } | null
  candidates: readonly { user: TradeUser; candidateItems: readonly TradeItem[] | null }[] | null
}

const Users = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr) 40px minmax(0, 1fr)',
  placeItems: 'center stretch',
  '& > svg': { justifySelf: 'center' },
})
const Items = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'auto minmax(0, 1fr) auto',
  gap: 8,
  marginTop: 12,
})
const Texts = styled('div')({ display: 'grid', alignContent: 'space-between', '& > *': { minWidth: 0 } })

const side = (reverse?: boolean) =>
  ({
    display: 'flex',
    flexDirection: reverse ? 'row-reverse' : 'row',
    justifyContent: 'flex-start',
    alignItems: 'center',
    gap: 2,
  }) as const

interface TradeUserLabelProps {
  user?: TradeUser
  /** The avatar stands at the right. */
  reverse?: boolean
  /** Leads to the user's profile. */
  linked?: boolean
}

export function TradeUserLabel({ user, reverse, linked }: TradeUserLabelProps) {
  const content = (
    <>
      <Avatar
        src={user?.avatar?.smallUri ?? undefined}
        alt={user?.displayName ?? ''}
        sx={{ width: 28, height: 28 }}
      />
      <Typography variant="subtitle2" component="span" color="textSecondary" noWrap>
        {user?.displayName}
      </Typography>
    </>
  )
  return linked && user ? (
    <ButtonBase href={generatePath(routes.UserProfile, { userId: user.id ?? '' })} sx={side(reverse)}>
      {content}
    </ButtonBase>
  ) : (
    <Box sx={side(reverse)}>{content}</Box>
  )
}

function ItemText({
  entry,
  isParty,
  align,
}: {
  entry?: TradeItem
  isParty: boolean
  align: 'left' | 'right'
}) {
  const { t } = useTranslator('myTradeDetail')
  if (!entry?.item) return <div />
  const { title, ownedCount } = entry.item
  return (
    <div>
      <Typography variant="subtitle2" component="div" align={align} noWrap>
        {title}
      </Typography>
      <Typography
        variant="caption"
        component="div"
        color="textSecondary"
        sx={{ display: 'flex', justifyContent: align, alignItems: 'center', gap: 1, whiteSpace: 'nowrap' }}
      >
        {entry.itemSerial?.formattedSerialNumber}
        {isParty && (
          <>
            <Divider orientation="vertical" light={false} sx={{ height: 12 }} />
            <Icons.OwnedItems sx={{ fontSize: 14, color: 'inherit' }} />
            <span>{ownedCount ? t('ownedCount', { ownedCount }) : t('notOwned')}</span>
          </>
        )}
      </Typography>
    </div>
  )
}

export interface TradeSummaryProps {
  trade: DrawnTrade
  /** The two parties also see how many of each item they own. */
  myUserId?: string | null
  imgSize?: ItemImageSize
  linksUsers?: boolean
}

/** Who offers what to whom, and since when: the first item of each side. */
export function TradeSummary({ trade, myUserId, imgSize = 'small', linksUsers }: TradeSummaryProps) {
  const requester = trade.request?.requestedByUser
  const candidate = trade.candidates?.[0]
  const offered = trade.request?.providableItems?.[0]
  const wanted = candidate?.candidateItems?.[0]
  const isParty = tradeRole(trade, myUserId) !== 'onlooker'
  return (
    <>
      <Users>
        <TradeUserLabel user={requester} linked={linksUsers} />
        <Icons.TradeArrow status={trade.status} />
        <TradeUserLabel user={candidate?.user} linked={linksUsers} reverse />
      </Users>
      <Items>
        <ItemImageArea size={imgSize} src={offered?.item?.thumbnail?.front?.mediumUri} alignItems="start" />
        <Texts>
          <ItemText entry={offered} isParty={isParty} align="left" />
          <ItemText entry={wanted} isParty={isParty} align="right" />
        </Texts>
        <ItemImageArea size={imgSize} src={wanted?.item?.thumbnail?.front?.mediumUri} alignItems="end" />
      </Items>
      {trade.formattedCreatedAt && (
        <Typography variant="caption" component="div" align="right" sx={{ mt: 2, color: 'text.hint' }}>
          {trade.formattedCreatedAt}
        </Typography>
      )}
    </>
  )
}

const UserSkeleton = ({ reverse }: { reverse?: boolean }) => (
  <Box sx={side(reverse)}>
    <Skeleton variant="circular" width={28} height={28} />
    <Skeleton width={80} />
  </Box>
)

const TextSkeleton = ({ justifyItems }: { justifyItems: 'start' | 'end' }) => (
  <Box sx={{ display: 'grid', justifyItems }}>
    <Skeleton height={18} sx={{ width: 144, maxWidth: 1 }} />
    <Skeleton height={18} width={64} />
  </Box>
)

export const TradeSummarySkeleton = ({ imgSize = 'small' }: Pick<TradeSummaryProps, 'imgSize'>) => (
  <>
    <Users>
      <UserSkeleton />
      <Icons.TradeArrow sx={{ color: 'grey.200' }} />
      <UserSkeleton reverse />
    </Users>
    <Items>
      <ItemImageAreaSkeleton size={imgSize} />
      <Texts>
        <TextSkeleton justifyItems="start" />
        <TextSkeleton justifyItems="end" />
      </Texts>
      <ItemImageAreaSkeleton size={imgSize} />
    </Items>
    <Skeleton width={48} sx={{ mt: 2, ml: 'auto', typography: 'caption' }} />
  </>
)
