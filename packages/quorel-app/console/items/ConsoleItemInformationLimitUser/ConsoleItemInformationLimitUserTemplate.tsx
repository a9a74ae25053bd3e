import Avatar from '@mui/material/Avatar'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { useConsoleItemInformationLimitUser } from './useConsoleItemInformationLimitUser'

type Props = ViewProps<typeof useConsoleItemInformationLimitUser>
type PurchasableUser = NonNullable<Props['state']['purchasableUsers']['data']>[number]

export function ConsoleItemInformationLimitUserTemplate({ state: { itemId, purchasableUsers } }: Props) {
  const { t } = useTranslator('consoleItemInformationLimitUser')
  return (
    <ConsolePage margin title={t('title')} back={generatePath(routes.ConsoleItemInformation, { itemId })}>
      <PageState of={purchasableUsers} placeholder={<Placeholder />}>
        {(users) => (
          <>
            <Line height={64}>
              <Typography variant="h5" component="h2">
                {t('whoCanPurchase')}
              </Typography>
              <Typography variant="h5" component="p">
                {users.length}
                {t('person')}
              </Typography>
            </Line>
            <Line height={32}>
              {(['whoCanPurchase', 'numberPurchase'] as const).map((column) => (
                <Typography key={column} variant="caption" color="textSecondary">
                  {t(column)}
                </Typography>
              ))}
            </Line>
            <InfiniteList
              nodes={users.map((user) => <PurchasableUserRow key={user.userId} {...user} />)}
              componentProps={{ spacing: 0 }}
            />
          </>
        )}
      </PageState>
    </ConsolePage>
  )
}

const Line = ({ height = 52, children }: { height?: number; children: ReactNode }) => (
  <Stack
    direction="row"
    sx={{
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 3,
      height,
      borderBottom: 1,
      borderColor: 'grey.100',
    }}
  >
    {children}
  </Stack>
)

const PurchasableUserRow = ({ user, purchasedCount, purchasableCount }: PurchasableUser) => (
  <Line>
    <Avatar src={user?.avatar?.uri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
    <Typography variant="body2" noWrap sx={{ flex: 1 }}>
      {user?.displayName}
    </Typography>
    <Typography variant="body2">
      {purchasedCount ?? 0}/{purchasableCount}
    </Typography>
  </Line>
)

const Placeholder = () => (
  <>
    <Line height={64}>
      <Skeleton width="20%" />
      <Skeleton width="10%" />
    </Line>
    <Line height={32}>
      <Skeleton variant="small" width="60%" />
      <Skeleton variant="small" width="20%" />
    </Line>
    <Repeated times={8} spacing={0}>
      <Line>
        <Skeleton variant="circular" width={28} height={28} />
        <Skeleton variant="medium" width="20%" sx={{ mr: 'auto' }} />
        <Skeleton width="10%" />
      </Line>
    </Repeated>
  </>
)
