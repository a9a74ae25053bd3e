import { inTime } from '#/shell/device/inTime'
import { getPurchaseUnderWay, removePurchaseUnderWay, setPurchaseUnderWay } from '#/shell/device/preferences'
import { isBeingLeft } from '#/shell/navigation/chunkRecovery'
import { firstFrameEnded, isFirstFrame } from '#/shell/navigation/firstFrame'
import { generateRandomHashId } from '#/shell/services/transactionId'
import { startSession } from '#/shell/session/startSession'

// A browser's other windows share the note. Each has a lock, which goes with the page, however that ends.
const locks = 'purchase '
const lock = locks + generateRandomHashId()
let running = 0

// A page that goes breaks its requests off first. One that is still there by then has told of it.
const farewell = 3000

async function isRunningElsewhere() {
  const held = (await navigator.locks?.query())?.held ?? []
  return held.some(({ name }) => name?.startsWith(locks) && name !== lock)
}

async function forget() {
  if (!(await isRunningElsewhere())) await removePurchaseUnderWay()
}

const write = (...paths: string[]) => void setPurchaseUnderWay(paths.join(' ')).catch(() => undefined)

/** Notes on the device that a purchase is under way, until `end` is called. */
export function notePurchase(history: string) {
  running++
  write(history)
  let unlock = () => {}
  const ended = new Promise<void>((resolve) => {
    unlock = resolve
  })
  void navigator.locks?.request(lock, { mode: 'shared' }, () => ended).catch(() => undefined)
  function end() {
    unlock()
    if (!--running) void forget().catch(() => undefined)
  }
  return {
    /** It has succeeded, and the page at this path will say so. */
    awaitPage: (path: string) => write(history, path),
    // What is told while the next document is on its way, nobody reads.
    end: (isAnswered: boolean) => (isAnswered && !isBeingLeft() ? end() : void setTimeout(end, farewell)),
  }
}

const patience = 3000

/** A purchase whose page went before it could tell. It is given once, and only to its user. */
export async function takeUnheardPurchase() {
  if (!(await startSession()).user) return null
  const [history, completion] = (await getPurchaseUnderWay())?.split(' ') ?? []
  if (!history || running || (await isRunningElsewhere())) return null
  const isOnCompletion = () => completion === window.location.pathname
  if (isOnCompletion()) await inTime(patience, firstFrameEnded).catch(() => undefined)
  await removePurchaseUnderWay()
  return isOnCompletion() && !isFirstFrame() ? null : { history, hasSucceeded: !!completion }
}
