import { App } from '@capacitor/app'
import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'
import { useEffect } from 'react'
import { tenantConfig } from '#/shell/config/tenantConfig'
import { isNativeApp } from '#/shell/device/platform'
import { appHistory } from '#/shell/navigation/history'
import { toLinkedPath } from '#/shell/navigation/toLinkedPath'

type Opened = { url: string }

interface DynamicLinks {
  addListener(event: 'deepLinkOpen', listener: (link: Opened) => void): Promise<PluginListenerHandle>
}

const dynamicLinks = registerPlugin<DynamicLinks>('DynamicLinks')

const open = (path: string | null) => {
  if (path) appHistory.push(path)
}

/** Opens the screen that a link from outside the phone application names. */
export function DeepLinkListener() {
  useEffect(() => {
    if (!isNativeApp()) return
    const { deeplinkDev, deeplinkStg, deeplinkProd } = tenantConfig
    const hosts = [deeplinkDev, deeplinkStg, deeplinkProd].filter(Boolean)
    const listeners = [
      dynamicLinks.addListener('deepLinkOpen', ({ url }) => open(toLinkedPath(url))),
      App.addListener('appUrlOpen', ({ url }) => open(toLinkedPath(url, hosts))),
    ]
    return () => {
      for (const listener of listeners) void listener.then((handle) => handle.remove())
    }
  }, [])
  return null
}
