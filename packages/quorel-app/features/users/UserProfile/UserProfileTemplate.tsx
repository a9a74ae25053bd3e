import Stack from '@mui/material/Stack'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { MonthlyRankingsSection } from '#/components/profile/MonthlyRankingsSection'
import { ProfileIdentity, ProfileIdentitySkeleton } from '#/components/profile/ProfileIdentity'
import { FailureLine } from '#/components/states/FailureLine'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { routeNames } from '#/shell/navigation/routes'
import {
  UserProfileCampaignSection,
  UserProfileCollectionsSection,
  UserProfileOwnedItemsSection,
} from './sections'
import { UserProfileCustomHeader } from './UserProfileCustomHeader'
import type { Profile, useUserProfile } from './useUserProfile'

export function UserProfileTemplate({ state }: ViewProps<typeof useUserProfile>) {
  const { status, data: profile, error } = state.profile
  if (status === 'missing') return <NotFoundPage useNextRouter={false} />
  const { userId } = state
  return (
    <BaseLayout safeArea={{ pt: 0 }}>
      <PageMeta title={profile?.user.displayName || routeNames.UserProfile} />
      <UserProfileCustomHeader customProfile={profile?.isCustom ? profile.user.customProfile : null} />
      <FailureLine error={error} />
      {/* Nobody knows beforehand whether there is a stage: the placeholders go, rather than slide down. */}
      <Stack key={profile ? 'profile' : 'placeholders'} useFlexGap spacing={8} sx={{ pb: 8 }}>
        <UserProfileHeader user={profile?.user} />
        <MonthlyRankingsSection rankings={profile?.organizationArtistRankings ?? []} loading={!profile} />
        {runtimeConfig.modules.campaign && <UserProfileCampaignSection rankings={profile?.rankings} />}
        <UserProfileCollectionsSection userId={userId} collections={profile?.collections} />
        <UserProfileOwnedItemsSection userId={userId} items={profile?.items} />
      </Stack>
    </BaseLayout>
  )
}

const UserProfileHeader = ({ user }: Partial<Pick<Profile, 'user'>>) =>
  user ? (
    <ProfileIdentity
      avatarUrl={user.avatar?.smallUri}
      displayName={user.displayName}
      formattedAccountId={user.formattedAccountId}
      introduction={user.introduction}
    />
  ) : (
    <ProfileIdentitySkeleton />
  )
