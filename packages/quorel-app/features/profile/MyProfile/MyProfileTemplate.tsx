import Stack from '@mui/material/Stack'
import { GlobalTabPage } from '#/components/layout/GlobalTabPage'
import { LowerParts } from '#/components/layout/LowerParts'
import { KeepInPlace } from '#/components/lists/KeepInPlace'
import type { ViewProps } from '#/components/page'
import { MonthlyRankingsSection } from '#/components/profile/MonthlyRankingsSection'
import { FailureLine } from '#/components/states/FailureLine'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { CustomProfileHeader } from './header/CustomProfileHeader'
import { MyProfileSummary } from './MyProfileSummary'
import { MyEventTicketsSection, MyFollowedArtists, MyProfileMenu, MyProfileShortcuts } from './sections'
import { useHeldOnceUsed } from './useHeldOnceUsed'
import type { useMyProfile } from './useMyProfile'

export function MyProfileTemplate({ state }: ViewProps<typeof useMyProfile>) {
  const { isSettled, user, isArtist } = state
  const menu = useHeldOnceUsed()
  return (
    <GlobalTabPage viewer={{ user }} safeArea={{ pt: 0 }}>
      {/* What comes above the menu doesn't push it away from under a finger. */}
      <KeepInPlace row={menu.held}>
        {state.isCustom && <CustomProfileHeader {...user?.customProfile} />}
        <MyProfileSummary {...state} />
        <MyProfileShortcuts />
        <Stack useFlexGap spacing={8} sx={{ pt: 2, pb: 8 }}>
          <FailureLine error={state.ticketsError} />
          <MyEventTicketsSection tickets={state.tickets} />
          <LowerParts>
            {/* With keys of their own the placeholders are replaced, not pushed down. */}
            <MonthlyRankingsSection
              key={`rankings ${isSettled}`}
              rankings={state.artistRankings}
              loading={!isSettled}
            />
            {runtimeConfig.applicationType === 'organization' && (
              <MyFollowedArtists
                key={`artists ${isSettled}`}
                followees={state.followees}
                loading={!isSettled}
              />
            )}
            <MyProfileMenu ref={menu.ref} user={user} isArtist={isArtist} />
          </LowerParts>
        </Stack>
      </KeepInPlace>
    </GlobalTabPage>
  )
}
