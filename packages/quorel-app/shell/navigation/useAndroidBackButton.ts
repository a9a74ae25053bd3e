import { App } from '@capacitor/app'
import { useEffect, useEffectEvent } from 'react'
import { isNativeApp } from '#/shell/device/platform'
import { hasCover, isFirstOfTab } from './covers'
import { useRouteNavigation } from './useRouteNavigation'

/** The phone's own back button goes back through the screens and what covers them, and leaves the application on the first. */
export function useAndroidBackButton() {
  const { router } = useRouteNavigation()
  const onBack = useEffectEvent((canGoBack: boolean) => {
    if (hasCover()) window.history.back()
    // What was closed over the first page has left its entry.
    else if (canGoBack && !isFirstOfTab()) router.goBack()
    else void App.exitApp()
  })
  useEffect(() => {
    if (!isNativeApp()) return
    const listener = App.addListener('backButton', ({ canGoBack }) => onBack(canGoBack))
    return () => {
      void listener.then((handle) => handle.remove())
    }
  }, [])
}
