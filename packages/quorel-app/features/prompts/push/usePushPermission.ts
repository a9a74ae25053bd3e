import type { PermissionState } from '@capacitor/core'
import { useEffect, useEffectEvent, useState } from 'react'
import { checkPushPermission } from '#/shell/device/pushService'
import { routes } from '#/shell/navigation/routes'
import { useCurrentPathname } from '#/shell/navigation/useRouteNavigation'
import { type PushUser, useRegistrationToken } from './useRegistrationToken'

/** Reads the permission for every user and path; an answer for a page that was left is dropped. */
function usePermissionCheck(
  user: PushUser,
  onState: (state: PermissionState | undefined, path: string) => void,
) {
  const path = useCurrentPathname() ?? ''
  const uid = user?.uid
  const tell = useEffectEvent(onState)
  useEffect(() => {
    if (!uid) return
    let isLeft = false
    void checkPushPermission().then((permission) => isLeft || tell(permission?.receive, path))
    return () => {
      isLeft = true
    }
  }, [uid, path])
}

/** Keeps the service's token fresh, as long as the permission is granted. */
export function usePushRefresh(user: PushUser) {
  const register = useRegistrationToken(user)
  usePermissionCheck(user, (state) => state === 'granted' && register())
}

const signInPaths: string[] = (
  [
    'Tutorial',
    'Top',
    'Login',
    'SignUp',
    'SignUpArtist',
    'MailAuth',
    'MailAuthArtist',
    'MailRegister',
  ] as const
).map((key) => routes[key])

/** Open while the phone has not asked yet; it doesn't interrupt a sign-in. */
export function usePushPermissionPrompt(user: PushUser) {
  const [open, setOpen] = useState(false)
  usePermissionCheck(user, (state, path) => signInPaths.includes(path) || setOpen(state === 'prompt'))
  return { open, handleClose: () => setOpen(false) }
}
