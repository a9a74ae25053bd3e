import { createContext, createRef, useContext } from 'react'

export interface PersonalInfoModalOptions {
  showSnackbarWhenClose?: boolean
  isRegisterNewMembership?: boolean
}

interface PersonalInfoModal {
  showModal?: (options?: PersonalInfoModalOptions) => void
  isOpen?: boolean
}

export const PersonalInfoModalContext = createContext<PersonalInfoModal>({})

/** Asks a member for the personal information that the membership requires. */
export const usePersonalInfoModal = () => useContext(PersonalInfoModalContext)

/** Shows the reminder of the information that is still missing. */
export const personalInfoReminderRef = createRef<{
  triggerShowMessage: (isRegisterNewMembership?: boolean) => void
  hide: () => void
}>()
