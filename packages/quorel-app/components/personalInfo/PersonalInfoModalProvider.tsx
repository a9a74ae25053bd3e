import { type ReactNode, useMemo, useState } from 'react'
import { onDemand } from '#/components/page'
import { PersonalInfoModalContext } from '#/components/personalInfoModal'

const MembershipUserInfoModal = onDemand(() => import('./MembershipUserInfoModal'))

/** Holds the one form in which members enter the personal information that their membership requires. */
export function PersonalInfoModalProvider({ children }: { children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(false)
  const [used, setUsed] = useState(false)
  const value = useMemo(
    () => ({
      isOpen,
      showModal: () => {
        setUsed(true)
        setIsOpen(true)
      },
    }),
    [isOpen],
  )
  return (
    <PersonalInfoModalContext value={value}>
      {children}
      {used && <MembershipUserInfoModal open={isOpen} onClose={() => setIsOpen(false)} />}
    </PersonalInfoModalContext>
  )
}
