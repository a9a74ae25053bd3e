import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { inTime } from '#/shell/device/inTime'
import { atNextChance } from '#/shell/device/onReconnect'
import { currentPlatform } from '#/shell/device/platform'
import { getChunkFileErrors, setChunkFileErrors } from '#/shell/device/preferences'

const lostUnit = /dynamically imported module|module script|Unable to preload CSS/i

/** A lost code unit, or its style sheet, is a plain error; the recovery and the crash reports know its name. */
export function toChunkLoadError(error: unknown): unknown {
  if (!(error instanceof Error) || !lostUnit.test(error.message)) return error
  return Object.assign(new Error(error.message, { cause: error }), { name: 'ChunkLoadError' })
}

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
const isBeingLeft = () => performance.now() - leftAt < leavingTime

const probePatience = 5000

/** Whether a unit didn't come because nothing does: only what the host itself denies is lost. */
async function isUnreachable({ message }: Error) {
  if (isBeingLeft()) return true
  const address = /https?:\S+\.(js|css)/.exec(message)?.[0] ?? location.href
  try {
    await inTime(probePatience, fetch(address, { method: 'HEAD', cache: 'no-store' }))
    return isBeingLeft()
  } catch {
    return true
  }
}

/** A new deployment renames the code units. One reload a unit picks the new names up. */
export async function recoverFromChunkLoadError(error: unknown, buildId = runtimeConfig.buildId) {
  if (!isLostUnit(error)) return
  // Safari names no file: there it is one reload a build.
  const unit = error.message.match(/\d*.[\w\\]+.js/)?.[0] ?? buildId
  if (!unit || currentPlatform() !== 'web' || (await isUnreachable(error))) return
  const reloadedFor = await getChunkFileErrors()
  if (reloadedFor.includes(unit)) return
  await setChunkFileErrors([...reloadedFor, unit])
  window.location.reload()
}

/** Without a line the browser's own error page would replace the application. `onWait` hears that there is none. */
export async function reloadWithLine(onWait: () => void) {
  while (!navigator.onLine || (await isUnreachable(new Error()))) {
    onWait()
    await new Promise<void>((resolve) => void atNextChance(longestPause, resolve))
  }
  window.location.reload()
}

const shortestPause = 1000
const longestPause = 30_000
const patience = 8000

/** Fetches code that the user waits for, however long there is no line. `onWait` hears that it takes longer. */
export async function fetchUnit<Unit>(load: () => Promise<Unit>, onWait = () => {}) {
  const tell = () => isBeingLeft() || onWait()
  const timer = setTimeout(tell, patience)
  try {
    for (let pause = shortestPause, tries = 1; ; pause = Math.min(pause * 2, longestPause)) {
      try {
        return await load()
      } catch (cause) {
        const error = toChunkLoadError(cause)
        if (!isLostUnit(error)) throw cause
        if (await isUnreachable(error)) {
          tell()
          await new Promise<void>((resolve) => atNextChance(pause, resolve))
        } else if (tries++ > 1) throw error
      }
    }
  } finally {
    clearTimeout(timer)
  }
}
