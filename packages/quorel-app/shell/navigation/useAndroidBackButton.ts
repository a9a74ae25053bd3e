import { App } from '@capacitor/app'
import { useEffect, useEffectEvent } from 'react'
import { isNativeApp } from '#/shell/device/platform'
import { useRouteNavigation } from './useRouteNavigation'

/** The phone's own back button closes what lies on top, or goes back through the screens. */
export function useAndroidBackButton() {
  const { router } = useRouteNavigation()
  const onBack = useEffectEvent(async (canGoBack: boolean) =>
    (await import('./phoneBack')).stepBack(canGoBack, router.goBack),
  )
  useEffect(() => {
    if (!isNativeApp()) return
    const listener = App.addListener('backButton', ({ canGoBack }) => void onBack(canGoBack))
    return () => {
      void listener.then((handle) => handle.remove())
    }
  }, [])
}
