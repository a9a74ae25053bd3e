import { useEffect } from 'react'
import { useCurrentUser } from '#/shell/session/session'
import { useLoginModal } from './loginGate'

/** Opens the login prompt over the screen for somebody who isn't even a guest. */
export function usePromptForVisitor() {
  const { user, loading } = useCurrentUser()
  const { showModal } = useLoginModal()
  const isVisitor = !user && !loading
  useEffect(() => {
    if (isVisitor) showModal?.()
  }, [isVisitor, showModal])
}
