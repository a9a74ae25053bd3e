/** For what may never end: rejects when the work takes longer than so many milliseconds. */
export const inTime = <Value>(patience: number, work: Promise<Value>) =>
  Promise.race([
    work,
    new Promise<never>((_, reject) => setTimeout(() => reject(new Error('It took too long')), patience)),
  ])

const turn = 500

/** Calls back after so long a wait, unless it is stopped. A busy phone takes no turns: then it isn't the line that keeps it. */
export function afterWaiting(time: number, tell: () => void) {
  let turns = time / turn
  const timer = setInterval(() => {
    turns -= 1
    if (turns > 0) return
    clearInterval(timer)
    tell()
  }, turn)
  return () => clearInterval(timer)
}
