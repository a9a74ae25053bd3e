import { useState } from 'react'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import type { PremiumAccess } from './premiumAccess'

/** For what may be members-only: `link` leads to it, or a press says what keeps it closed, if need be in a `notice`. */
export function usePremiumLink(access: PremiumAccess, href: string) {
  const { showModal } = usePersonalInfoModal()
  const [open, setOpen] = useState(false)
  const links: Record<PremiumAccess, { href?: string; onClick?: () => void }> = {
    open: { href },
    personalInformation: { onClick: () => showModal?.() },
    membersOnly: { onClick: () => setOpen(true) },
  }
  return { link: links[access], notice: { open, onClose: () => setOpen(false) } }
}
