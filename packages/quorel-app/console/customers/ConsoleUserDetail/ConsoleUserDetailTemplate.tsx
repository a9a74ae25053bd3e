import Stack from '@mui/material/Stack'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { routes } from '#/shell/navigation/routes'
import { customerName } from '../customerName'
import { ConsoleUserProfileHeader, ProfileHeaderSkeleton } from './ConsoleUserProfileHeader'
import {
  AddressSkeleton,
  ConsoleUserInfoSection,
  ConsoleUserMembershipSection,
  ConsoleUserOrderSection,
  ConsoleUserOwnedItemsSection,
  SectionSkeleton,
} from './customerSections'
import type { useConsoleUserDetail } from './useConsoleUserDetail'

const column = { py: 5, gap: 6 }

const placeholder = (
  <Stack aria-busy sx={column}>
    <ProfileHeaderSkeleton />
    <SectionSkeleton rows={4}>
      <AddressSkeleton />
    </SectionSkeleton>
    <SectionSkeleton rows={1} />
    <SectionSkeleton rows={1} />
  </Stack>
)

export function ConsoleUserDetailTemplate({ state }: ViewProps<typeof useConsoleUserDetail>) {
  const { membership, product, orderCount, unusedTicketCount, isFollower } = state
  return (
    <ConsolePage back={routes.ConsoleUsers} title={customerName(state.user.data)} margin>
      <PageState of={state.user} placeholder={placeholder}>
        {(user) => (
          <Stack sx={column}>
            <ConsoleUserProfileHeader user={user} isFollower={isFollower} membership={membership} />
            <ConsoleUserInfoSection user={user} />
            {membership && product && (
              <ConsoleUserMembershipSection membership={membership} interval={product.plan?.interval} />
            )}
            {orderCount > 0 && <ConsoleUserOrderSection userId={user.id} orderCount={orderCount} />}
            <ConsoleUserOwnedItemsSection userId={user.id} unusedTicketCount={unusedTicketCount} />
          </Stack>
        )}
      </PageState>
    </ConsolePage>
  )
}
