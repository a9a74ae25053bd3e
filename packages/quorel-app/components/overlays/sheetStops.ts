const flick = 0.5

/**
 * Where a released sheet comes to rest: at the nearest stop, or for a quick swipe at the next one its way.
 * Positions are fractions of the screen height, the speed is pixels a millisecond downward.
 */
export function restingStop(stops: readonly number[], position: number, speed: number) {
  const ordered = [...stops].sort((one, other) => one - other)
  if (speed > flick) return ordered.findLast((stop) => stop < position) ?? ordered[0]!
  if (speed < -flick) return ordered.find((stop) => stop > position) ?? ordered.at(-1)!
  return ordered.reduce((best, stop) => (Math.abs(stop - position) < Math.abs(best - position) ? stop : best))
}
