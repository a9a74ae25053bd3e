import { useApolloClient } from '@apollo/client/react'
import { AddRegistrationTokenDocument } from '#/api/operations/account.generated'
import { currentPlatform } from '#/shell/device/platform'
import { pushService } from '#/shell/device/pushService'
import { useAnalytics, useTrackWithKey } from '#/shell/services/analytics'
import { reportError } from '#/shell/services/crashReporting'
import { routePushNotificationTap } from './pushTaps'
import { oneAtATime, runRegistration } from './registration'

export type PushUser = { uid: string } | null | undefined

const start = oneAtATime()

/** Gives what starts the registration of this device for the user. */
export function useRegistrationToken(user: PushUser) {
  const client = useApolloClient()
  const { analytics } = useAnalytics()
  const track = useTrackWithKey()
  return () =>
    void start(() =>
      runRegistration(pushService, {
        isAndroid: currentPlatform() === 'android',
        hasUser: !!user,
        onTap: routePushNotificationTap,
        track,
        identify: (state) => void analytics?.identify(user, { push_notification: state }),
        // After a failure the next change of path sends it again.
        sendToken: (token) =>
          void client
            .mutate({ mutation: AddRegistrationTokenDocument, variables: { token } })
            .catch(() => {}),
        report: (error) => reportError(error, 'useRegistrationToken'),
      }),
    )
}
