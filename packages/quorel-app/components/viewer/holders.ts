/** A switch that several may hold at once: on with the first, off when the last lets go. */
export function countHolders(switchTo: (on: boolean) => unknown) {
  let holders = 0
  return {
    hold() {
      holders += 1
      if (holders === 1) switchTo(true)
    },
    release() {
      if (holders === 0) return
      holders -= 1
      if (holders === 0) switchTo(false)
    },
  }
}
