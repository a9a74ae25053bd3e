let connectedAt = Number.NEGATIVE_INFINITY

/** Runs whenever there may be a connection again, until the function that it returns is called. */
export function onReconnect(run: () => void) {
  const listener = () => {
    if (document.hidden) return
    connectedAt = performance.now()
    run()
  }
  addEventListener('online', listener)
  document.addEventListener('visibilitychange', listener)
  return () => {
    removeEventListener('online', listener)
    document.removeEventListener('visibilitychange', listener)
  }
}

/** Gives the pauses between tries, in milliseconds: each is twice as long as the one before, up to the longest. */
export function growingPause(shortest = 5_000, longest = 60_000) {
  let pause = shortest / 2
  return () => {
    pause = Math.min(pause * 2, longest)
    return pause
  }
}

/**
 * Runs once: with the next connection, or after a pause, since no event tells that a service is back. A connection
 * often carries nothing in its first moments, so the pauses after it are short and grow anew. The function that it
 * returns calls it off.
 */
export function atNextChance(pause: number, run: () => void) {
  const callOff = () => {
    stop()
    clearTimeout(timer)
  }
  const begin = () => {
    callOff()
    run()
  }
  const stop = onReconnect(begin)
  const timer = setTimeout(begin, Math.min(pause, Math.max(1000, performance.now() - connectedAt)))
  return callOff
}

export const nextChance = (pause: number) => new Promise<void>((resolve) => void atNextChance(pause, resolve))
