import { useEffect, useEffectEvent, useState } from 'react'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { getRedirectAfterLogin } from '#/shell/device/preferences'
import { toAppPath } from '#/shell/navigation/toAppPath'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

export const useTutorial = createPageHook(() => {
  const { router, routerPages } = useRouteNavigation()
  const [step, setStep] = useState(0)
  const images = runtimeConfig.tutorials
  const isLast = step >= images.length - 1

  const finish = async () => {
    const { value } = await getRedirectAfterLogin()
    router.replace(toAppPath(value) ?? routerPages.GlobalHome)
  }

  const finishEmpty = useEffectEvent(() => {
    if (!images.length) void finish()
  })
  useEffect(() => finishEmpty(), [])

  return {
    state: { images, step, isLast },
    actions: { onNext: () => (isLast ? void finish() : setStep(step + 1)), onSkip: () => void finish() },
  }
})
