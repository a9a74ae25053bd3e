import { useForcedUpdateRequired } from '#/shell/device/appStore'
import { useCurrentUser } from '#/shell/session/session'
import { ForceUpdateModal } from './ForceUpdateModal'
import { usePushRefresh } from './push/usePushPermission'
import { RequestPermissionModal } from './RequestPermissionModal'

/** What only the phone application asks, over whatever page. */
export default function PhonePrompts() {
  const { user } = useCurrentUser()
  const isOutdated = useForcedUpdateRequired()
  usePushRefresh(user)
  return (
    <>
      <ForceUpdateModal open={isOutdated} />
      <RequestPermissionModal user={user} />
    </>
  )
}
