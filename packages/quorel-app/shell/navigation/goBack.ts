import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isNativeApp } from '#/shell/device/platform'
import { appHistory, getPlace } from './history'
import { parseAddress } from './parseAddress'
import { generatePath, routes } from './routes'

type Situation = {
  native: boolean
  standalone: boolean
  /** The application itself made the current history entry. */
  hasKey: boolean
  /** The entry before it is a page of the application too, wherever the visit began. */
  isFollowed: boolean
  /** The current address in full. */
  address: string
  referrer: string
  artistId: string
  fallback?: string
}

type BackStep = { back: true; otherwise?: string } | { back: false; replace: string; push?: string }

/** What the back button of a page does, which may be the first page of the run. */
export function chooseBackStep(situation: Situation): BackStep {
  const { native, standalone, hasKey, isFollowed, address, referrer, artistId, fallback } = situation
  const artistHome = generatePath(routes.ArtistTop, { artistId })
  if (native) {
    if (hasKey) return { back: true }
    return { back: false, replace: standalone ? artistHome : routes.GlobalHome, push: fallback }
  }
  const { pathname, hostname } = new URL(address)
  const home = pathname.includes('console')
    ? routes.ConsoleDashboard
    : standalone || pathname.includes('artists')
      ? artistHome
      : routes.GlobalHome
  const replace = fallback ?? home
  const cameFromHere =
    isFollowed || (referrer ? referrer !== address && parseAddress(referrer)?.hostname === hostname : hasKey)
  return cameFromHere ? { back: true, otherwise: replace } : { back: false, replace }
}

/** A tab that was opened from our own page has a referrer but nothing to go back to. */
export function tryBack(otherwise: string) {
  const { isFirst, covers } = getPlace().entry
  const entriesBefore = window.navigation?.currentEntry?.index ?? window.history.length - 1
  if (!isFirst && entriesBefore > covers) appHistory.back(otherwise)
  else appHistory.replace(otherwise)
}

export function goBack(artistId: string | undefined, fallback?: string) {
  // From an old page that is used on, Back leads on.
  appHistory.takeInput()
  const { page, before } = getPlace().entry
  const step = chooseBackStep({
    native: isNativeApp(),
    standalone: runtimeConfig.applicationType === 'standalone',
    hasKey: !!page.key,
    isFollowed: !!before,
    address: window.location.href,
    referrer: document.referrer,
    artistId: artistId || runtimeConfig.artistId || '#',
    fallback,
  })
  if (!step.back) {
    appHistory.replace(step.replace)
    if (step.push) appHistory.push(step.push)
  } else if (step.otherwise) tryBack(step.otherwise)
  else appHistory.back()
}
