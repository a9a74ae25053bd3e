import { fetchLostPictures } from '#/shell/device/lostPictures'
import { isNativeApp } from '#/shell/device/platform'
import { replaceRefusedStorage } from '#/shell/device/visitStorage'
import { shieldFromNewLayers } from '#/shell/navigation/tapShield'
import { reportError, startCrashReporting } from '#/shell/services/crashReporting'

export function startUp() {
  replaceRefusedStorage()
  startCrashReporting()
  fetchLostPictures()
  shieldFromNewLayers()
  if (isNativeApp())
    import('./startPhone')
      .then(({ startPhone }) => startPhone())
      .catch((error) => reportError(error, 'startPhone'))
}
