import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useOtherTabs } from './otherTabs'
import { followIdentity } from './renewal'
import { shownSession } from './shownSession'
import { begunSession, startSession } from './startSession'
import type { AuthUser, UserClaims } from './user'

export type Session = {
  loading: boolean
  user: AuthUser | null
  userClaims: UserClaims | null
  error: unknown
  // Where a sign-in or a sign-out wants to go on. It arrives together with the user, so that no guard sends them elsewhere.
  targetPath: string | null
}

export type ChangeSession = (change: (session: Session) => Partial<Session>) => void

type SessionState = Session & {
  setUser: (user: AuthUser | null) => void
  setUserClaims: (claims: UserClaims | null) => void
  changeSession: ChangeSession
}

const signedOut: Session = { loading: false, user: null, userClaims: null, error: null, targetPath: null }

const SessionContext = createContext<SessionState>({
  ...signedOut,
  setUser: () => {},
  setUserClaims: () => {},
  changeSession: () => {},
})

export function AuthProvider({ children }: { children: ReactNode }) {
  const [session, setSession] = useState<Session>(() => ({
    ...signedOut,
    ...begunSession(),
    loading: !begunSession(),
  }))

  const setters = useMemo(() => {
    // A reload that brings the same user again is no change to anybody.
    const changeSession: ChangeSession = (change) =>
      setSession((current) => {
        const next = { ...current, ...change(current) }
        return JSON.stringify(next) === JSON.stringify(current) ? current : next
      })
    return {
      changeSession,
      setUser: (user: AuthUser | null) => changeSession(() => ({ user })),
      setUserClaims: (userClaims: UserClaims | null) => changeSession(() => ({ userClaims })),
    }
  }, [])

  useEffect(() => {
    startSession().then((session) => setters.changeSession(() => ({ ...session, loading: false })))
    followIdentity(setters.changeSession)
  }, [setters])

  useLayoutEffect(() => {
    shownSession.user = session.user
  }, [session.user])

  useOtherTabs(session, setters.changeSession)

  const state = useMemo(() => ({ ...session, ...setters }), [session, setters])
  return <SessionContext value={state}>{children}</SessionContext>
}

export const useCurrentUser = () => useContext(SessionContext)

export function useUserChange(onChange: (change: { user: AuthUser | null; applicationKey: string }) => void) {
  const { user } = useCurrentUser()
  const notify = useEffectEvent(() => onChange({ user, applicationKey: runtimeConfig.applicationKey }))
  // biome-ignore lint/correctness/useExhaustiveDependencies: it tells of every change of the user
  useEffect(() => notify(), [user])
}
