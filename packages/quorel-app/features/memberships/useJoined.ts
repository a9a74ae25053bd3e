import { useApolloClient } from '@apollo/client/react'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import { forgetClosedContent } from '#/shell/data/closedContent'
import { setRegisterNewMembership } from '#/shell/device/preferences'

/** What follows a join, however it was paid. */
export function useJoined() {
  const { cache } = useApolloClient()
  const { showModal } = usePersonalInfoModal()
  return {
    noteJoin() {
      forgetClosedContent(cache)
      return setRegisterNewMembership()
    },
    askForPersonalInformation: () =>
      showModal?.({ showSnackbarWhenClose: true, isRegisterNewMembership: true }),
  }
}
