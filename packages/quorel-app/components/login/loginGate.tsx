import {
  createContext,
  type ReactNode,
  Suspense,
  type SyntheticEvent,
  useContext,
  useMemo,
  useState,
} from 'react'
import { onDemand } from '#/components/page'
import { useLocationLeft } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import { InPageTheme } from '#/shell/theme/pageTheme'

const LoginModal = onDemand(() => import('./LoginModal'))

const context = createContext<{ showModal?: () => void }>({})

/** `showModal` asks a visitor to log in or to sign up, over the current screen. */
export const useLoginModal = () => useContext(context)

export function LoginModalProvider({ children }: { children: ReactNode }) {
  const [open, setOpen] = useState(false)
  const [openings, setOpenings] = useState(0)
  useLocationLeft(() => setOpen(false))
  const value = useMemo(
    () => ({
      showModal: () => {
        setOpenings((count) => count + 1)
        setOpen(true)
      },
    }),
    [],
  )
  return (
    <context.Provider value={value}>
      {children}
      {!!openings && (
        <Suspense>
          <InPageTheme key={openings}>
            <LoginModal open={open} onClose={() => setOpen(false)} />
          </InPageTheme>
        </Suspense>
      )}
    </context.Provider>
  )
}

/** Turns a tap of somebody who isn't signed in into the login prompt. */
export function useLoginGate() {
  const { user } = useCurrentUser()
  const { showModal } = useLoginModal()
  const isLoggedIn = Boolean(user?.isSigned)
  return {
    isLoggedIn,
    handleLoginModal:
      <E extends SyntheticEvent>(handler?: (event: E) => unknown, allowAnonymous = false) =>
      (event: E) => {
        if (allowAnonymous ? user : isLoggedIn) return void handler?.(event)
        event.preventDefault()
        showModal?.()
      },
  }
}
