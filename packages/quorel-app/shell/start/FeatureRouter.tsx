import { useApolloClient } from '@apollo/client/react'
import { Suspense, useEffect, useMemo } from 'react'
import { LowerParts } from '#/components/layout/LowerParts'
import { LoginModalProvider } from '#/components/login/loginGate'
import { onDemand } from '#/components/page'
import { PersonalInfoModalProvider } from '#/components/personalInfo/PersonalInfoModalProvider'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { linkGuestAccount } from '#/shell/data/linkGuestAccount'
import { isNativeApp } from '#/shell/device/platform'
import { firstFrameEnded } from '#/shell/navigation/firstFrame'
import { useAndroidBackButton } from '#/shell/navigation/useAndroidBackButton'
import { useLocationChange } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import { RouteSwitch } from './RouteSwitch'
import type { Viewer } from './resolveRoute'
import type { RouteList } from './routeLists'
import { useStartTarget } from './useStartTarget'

const PhonePrompts = onDemand(() => import('#/features/prompts/PhonePrompts'))
const LoginBonusModals = onDemand(async () => {
  await firstFrameEnded
  return import('#/features/loginBonus/LoginBonusModals')
})

/** The whole application. Tenants with many artists and with one differ in the list of routes alone. */
export function FeatureRouter({ list, isConsole }: { list: RouteList; isConsole: boolean }) {
  useAndroidBackButton()
  const { user, targetPath, changeSession } = useCurrentUser()
  const startTarget = useStartTarget(isConsole)
  const client = useApolloClient()
  const hasAccount = Boolean(user)
  const isSigned = Boolean(user?.isSigned)

  useEffect(() => {
    if (isSigned) void linkGuestAccount(client)
  }, [isSigned, client])

  // The target of a sign-in counts once: going back later must not lead there again.
  useLocationChange(({ location }) => {
    if (location.pathname === targetPath?.split(/[?#]/)[0]) changeSession(() => ({ targetPath: null }))
  })

  const viewer = useMemo(
    (): Viewer => ({
      hasAccount,
      isSigned,
      isConsole,
      targetPath: targetPath ?? startTarget ?? '/home',
      farewellPath: hasAccount ? null : targetPath,
      modules: runtimeConfig.modules,
    }),
    [hasAccount, isSigned, isConsole, targetPath, startTarget],
  )
  if (startTarget === null) return null
  return (
    <PersonalInfoModalProvider user={user}>
      <LoginModalProvider>
        <RouteSwitch list={list} viewer={viewer} />
        <Suspense>{isNativeApp() && <PhonePrompts />}</Suspense>
        {isSigned && (
          <LowerParts key={user?.uid}>
            <Suspense>
              <LoginBonusModals />
            </Suspense>
          </LowerParts>
        )}
      </LoginModalProvider>
    </PersonalInfoModalProvider>
  )
}
