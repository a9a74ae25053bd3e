import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, IconButton } from 'quorel-ui'
import type { UserTradeBoxFragment } from '#/api/fragments/trades.generated'
import { UserLink } from '#/components/items/UserLink'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { InfiniteList } from '#/components/lists/InfiniteList'
import type { Paging } from '#/components/lists/useNextPage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

export const tradableCount = (serials: UserTradeBoxFragment['serials']) =>
  serials?.filter(({ isProtected }) => !isProtected).length ?? 0

interface TradableUsersPanelProps extends Paging {
  itemId: string
  tradableUsers: readonly UserTradeBoxFragment[]
  onClose: () => void
}

export function TradableUsersPanel({ itemId, tradableUsers, onClose, ...paging }: TradableUsersPanelProps) {
  const { t } = useTranslator('tradeRequestUserSelect')
  const isEmpty = !tradableUsers.length && !paging.loading && !paging.hasNextPage
  return (
    <BaseLayout
      margin
      header={{
        title: t('title'),
        left: (
          <IconButton.Back size="medium" aria-label={t('frame:back')} onClick={onClose} sx={{ ml: '-8px' }} />
        ),
      }}
    >
      {!isEmpty && (
        <Typography variant="body2" color="textSecondary" sx={{ py: 3 }}>
          {t('yourChoice')}
        </Typography>
      )}
      <InfiniteList
        nodes={tradableUsers.map((userTrade) => (
          <TradableUserRow key={userTrade.id} itemId={itemId} userTrade={userTrade} />
        ))}
        componentProps={{ spacing: 0 }}
        emptyMessage={t('emptyMessage')}
        loadingComponent={[0, 1, 2, 3, 4].map((place) => <TradableUserRowSkeleton key={place} />)}
        {...paging}
      />
    </BaseLayout>
  )
}

const row = { gap: 3, py: 3, alignItems: 'center', borderBottom: 1, borderColor: 'grey.100' }
const choice = { ml: 'auto', flexShrink: 0 }

function TradableUserRow({ itemId, userTrade }: { itemId: string; userTrade: UserTradeBoxFragment }) {
  const { t } = useTranslator('tradeRequestUserSelect')
  const { user } = userTrade
  return (
    <Stack direction="row" sx={row}>
      <UserLink user={user} size={36} />
      <Typography variant="caption" color="textSecondary" sx={{ flexShrink: 0 }}>
        {t('numberOfPossessions', { number: tradableCount(userTrade.serials) })}
      </Typography>
      <Button href={generatePath(routes.SerialNumberSelect, { itemId, userId: user?.id ?? '' })} sx={choice}>
        {t('choice')}
      </Button>
    </Stack>
  )
}

function TradableUserRowSkeleton() {
  const { t } = useTranslator('tradeRequestUserSelect')
  return (
    <Stack direction="row" inert sx={row}>
      <Skeleton variant="circular" width={36} height={36} />
      <Skeleton variant="medium" width={96} />
      <Button disabled sx={choice}>
        {t('choice')}
      </Button>
    </Stack>
  )
}
