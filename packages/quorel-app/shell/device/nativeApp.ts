import { App } from '@capacitor/app'
import { useEffect, useState } from 'react'
import { isNativeApp } from './platform'
import { removeRegisterNewMembership } from './preferences'

export function useAppVersion() {
  const [version, setVersion] = useState<string | null>(null)
  useEffect(() => {
    if (!isNativeApp()) return
    App.getInfo().then(
      (info) => setVersion(info.version),
      () => {},
    )
  }, [])
  return version
}

export function useClearMembershipFlagOnInactive() {
  useEffect(() => {
    if (!isNativeApp()) return
    const listener = App.addListener('appStateChange', ({ isActive }) => {
      if (!isActive) removeRegisterNewMembership()
    })
    return () => {
      listener.then((handle) => handle.remove())
    }
  }, [])
}

export function useRemoveAppListenersOnUnmount() {
  useEffect(
    () => () => {
      App.removeAllListeners()
    },
    [],
  )
}
