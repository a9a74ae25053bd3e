import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { NothingToTell } from '#/shell/data/nothingToTell'
import { afterWaiting, inTime } from '#/shell/device/inTime'
import { atNextChance, growingPause } from '#/shell/device/onReconnect'
import { currentPlatform } from '#/shell/device/platform'
import { getChunkFileErrors, setChunkFileErrors } from '#/shell/device/preferences'
import { ChunkLoadError, toChunkLoadError } from './loadUnit'

const isLostUnit = (error: unknown): error is Error =>
  error instanceof Error && error.name === 'ChunkLoadError'

// Safari and Firefox end what is still being fetched when the user moves to another document. They may also stay.
const leavingTime = 30_000
let leftAt = Number.NEGATIVE_INFINITY
for (const event of ['beforeunload', 'pagehide'])
  addEventListener(event, () => {
    leftAt = performance.now()
  })
// A page that comes back is visible before it hears of its return.
for (const event of ['visibilitychange', 'pageshow'])
  addEventListener(
    event,
    () => {
      if (!document.hidden) leftAt = Number.NEGATIVE_INFINITY
    },
    { capture: true },
  )
/** Another document is on its way, or the user may yet stay. */
export const isBeingLeft = () => performance.now() - leftAt < leavingTime

const probePatience = 5000

async function askHost(address: string, patience = probePatience) {
  try {
    return (await inTime(patience, fetch(address, { method: 'HEAD', cache: 'no-store' }))).status
  } catch {
    return undefined
  }
}

/** What so many reloads in a row haven't mended, no other one mends. */
const mostReloads = 3

const hasBeenReloaded = () =>
  performance
    .getEntriesByType('navigation')
    .some((entry) => (entry as PerformanceNavigationTiming).type === 'reload')

const isDenial = (status?: number) => status === 404 || status === 410

/**
 * What only a reload mends: a unit that the host says is `gone`, and one that is `spoilt`. Of that the host has all,
 * but the browser remembers a failure for as long as the page lives.
 */
async function findDamage(error: Error) {
  if (isBeingLeft()) return undefined
  if (error instanceof ChunkLoadError) return isDenial(error.status) ? 'gone' : undefined
  const status = await askHost(/https?:\S+\.(js|css)/.exec(error.message)?.[0] ?? location.href)
  if (isBeingLeft() || !status) return undefined
  return isDenial(status) ? 'gone' : status < 400 ? 'spoilt' : undefined
}

/** True when the user was asked for the reload, as something was typed. Otherwise what was left behind is kept for it. */
export let holdReload = () => false

/** For what may hold something that was typed: `hold` keeps it, or is true when it has asked the user to reload. */
export const holdReloadsBy = (hold: () => boolean) => {
  holdReload = hold
}

/**
 * A new deployment renames the code units. One reload a unit picks the new names up; true when it has begun, or when
 * the user was asked for it: it takes no page on which something was typed, unless they are leaving that.
 */
export async function recoverFromChunkLoadError(error: unknown, buildId = runtimeConfig.buildId) {
  if (!isLostUnit(error)) return false
  const file = error.message.match(/\d*.[\w\\]+.js/)?.[0]
  // Safari names no file: there it is one reload a build.
  const unit = file ?? buildId
  const damage = unit && (await findDamage(error))
  // What the phone's application lacks, no reload brings: it comes with its files.
  if (!damage || (damage === 'gone' && currentPlatform() !== 'web')) return false
  // A document that no reload has begun repeats none: the last one was another window's, or of another day.
  const reloadedFor = hasBeenReloaded() ? await getChunkFileErrors() : []
  const [entry, most] = damage === 'spoilt' && file ? [`spoilt ${file}`, mostReloads] : [unit, 1]
  if (reloadedFor.filter((name) => name === entry).length >= most) return false
  if (holdReload()) return true
  await setChunkFileErrors([...reloadedFor, entry])
  window.location.reload()
  return true
}

/** For a press that needs code: where only a reload brings that, it is told so, and has nothing to add. */
export const needUnit = <Unit>(load: () => Promise<Unit>) =>
  load().catch(async (error): Promise<never> => {
    throw (await recoverFromChunkLoadError(toChunkLoadError(error))) ? new NothingToTell() : error
  })

/** Without a line the browser's own error page would replace the application. `onWait` hears that it takes longer. */
export async function reloadWithLine(onWait: () => void) {
  // A slow line is one too.
  const timer = setTimeout(onWait, probePatience)
  while (!navigator.onLine || ((await askHost(location.href, longestPause)) ?? 500) >= 500) {
    onWait()
    await new Promise<void>((resolve) => void atNextChance(probePatience, resolve))
  }
  clearTimeout(timer)
  window.location.reload()
}

const shortestPause = 1000
const longestPause = 30_000
const patience = 8000

/**
 * Fetches code that the user waits for, however long it can't be had: it never fails for that. `onWait` hears that it
 * takes longer. Once nobody waits, no reload takes from the user what they are doing by then.
 */
export async function fetchUnit<Unit>(load: () => Promise<Unit>, onWait = () => {}, isAwaited = () => true) {
  let isRecovering = false
  let isOver = false
  const tell = () => isOver || isRecovering || isBeingLeft() || onWait()
  // A line that is only slow needs no explanation yet.
  const tellOfDeadLine = async () => (await askHost(location.href)) || tell()
  const stops = [afterWaiting(patience, tellOfDeadLine), afterWaiting(longestPause, tell)]
  const nextPause = growingPause(shortestPause, longestPause)
  try {
    for (;;) {
      try {
        return await load()
      } catch (cause) {
        const error = toChunkLoadError(cause)
        if (!isLostUnit(error)) throw cause
        // The user may hold on to a page that is about to be loaded anew.
        isRecovering ||= isAwaited() && (await recoverFromChunkLoadError(error))
        tell()
        const pause = isRecovering ? longestPause : nextPause()
        await new Promise<void>((resolve) => atNextChance(pause, resolve))
      }
    }
  } finally {
    isOver = true
    for (const stop of stops) stop()
  }
}
