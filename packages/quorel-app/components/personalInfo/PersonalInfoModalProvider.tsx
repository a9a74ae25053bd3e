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
  const [isOpen, setOpen] = useState(false)
  const [used, setUsed] = useState(false)
  const [options, setOptions] = useState<PersonalInfoModalOptions>()

  const value = useMemo(
    () => ({
      isOpen,
      showModal(given?: PersonalInfoModalOptions) {
        setUsed(true)
        setOptions(given)
        setOpen(true)
      },
    }),
    [isOpen],
  )
  const onClose = () => {
    setOpen(false)
    if (options?.showSnackbarWhenClose)
      personalInfoReminderRef.current?.triggerShowMessage(options.isRegisterNewMembership)
  }
  const onCompleted = () => {
    setOpen(false)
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
