import { Button, PointDisplay } from 'quorel-ui'
import { SectionBox } from '#/components/layout/boxes'
import { PageHeader } from '#/components/layout/PageHeader'
import type { ViewProps } from '#/components/page'
import { ProfileIdentity, ProfileIdentitySkeleton } from '#/components/profile/ProfileIdentity'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { useMyProfile } from './useMyProfile'

type Props = ViewProps<typeof useMyProfile>['state']

export function MyProfileSummary({ loading, error, user, currentUser, isCustom, balance }: Props) {
  const { t } = useTranslator('myProfile')
  const points = typeof balance === 'number' && <Balance amount={formatAmount(balance)} />
  return (
    <SectionBox sx={{ pt: isCustom ? 5 : 0, textAlign: 'center' }}>
      {!isCustom && <PageHeader back position="static" right={points} />}
      <FailureLine error={error} />
      {loading && !error ? (
        <ProfileIdentitySkeleton />
      ) : (
        <ProfileIdentity
          avatarUrl={currentUser?.avatarUrl}
          displayName={currentUser?.displayName}
          formattedAccountId={user?.formattedAccountId}
          introduction={user?.introduction}
        />
      )}
      <Button variant="outlined" href={generatePath(routes.MyProfileEdit)} sx={{ mt: 2 }}>
        {t('editProfile')}
      </Button>
    </SectionBox>
  )
}

// The width goes by the number of figures: their typeface may come later, and would move the icon.
const Balance = ({ amount }: { amount: string }) => (
  <PointDisplay
    point={amount}
    sx={{ flexShrink: 0, '& > span': { width: `${amount.length * 0.45}em`, whiteSpace: 'nowrap' } }}
  />
)
