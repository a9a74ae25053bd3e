import { type ReactNode, Suspense, useMemo, useState } from 'react'
import { onDemand } from '#/components/page'
import { firstFrameEnded } from '#/shell/navigation/firstFrame'
import type { AuthUser } from '#/shell/session/user'
import {
  PersonalInfoModalContext,
  type PersonalInfoModalOptions,
  personalInfoReminderRef,
} from './personalInfoModal'

const MembershipUserInfoModal = onDemand(() => import('./MembershipUserInfoModal'))
const PersonalInfoReminderSnackbar = onDemand(async () => {
  await firstFrameEnded
  return import('./PersonalInfoReminderSnackbar')
})

/** The one place that opens the form for what a membership must know of its member. */
export function PersonalInfoModalProvider({
  user,
  children,
}: {
  user?: AuthUser | null
  children: ReactNode
}) {
  // Whoever is signed out meanwhile finds it after their next login, and nobody else does. A guest is somebody else
  // by then.
  const uid = user?.isSigned ? user.uid : undefined
  const [openFor, setOpenFor] = useState<string | null>()
  if (uid && openFor === null) setOpenFor(uid)
  const isOpen = !!uid && openFor === uid
  const [used, setUsed] = useState(false)
  const [options, setOptions] = useState<PersonalInfoModalOptions>()

  const value = useMemo(
    () => ({
      isOpen,
      showModal(given?: PersonalInfoModalOptions) {
        setUsed(true)
        setOptions(given)
        // A login opens it before its user is known.
        setOpenFor(uid ?? null)
      },
    }),
    [isOpen, uid],
  )
  const onClose = () => {
    setOpenFor(undefined)
    if (options?.showSnackbarWhenClose)
      personalInfoReminderRef.current?.triggerShowMessage(options.isRegisterNewMembership)
  }
  const onCompleted = () => {
    setOpenFor(undefined)
    personalInfoReminderRef.current?.hide()
  }

  return (
    <PersonalInfoModalContext value={value}>
      {children}
      <Suspense>
        {used && <MembershipUserInfoModal open={isOpen} onClose={onClose} onCompleted={onCompleted} />}
      </Suspense>
      <Suspense>{user && <PersonalInfoReminderSnackbar user={user} />}</Suspense>
    </PersonalInfoModalContext>
  )
}
