const name = 'scrollPositions'
const keptAtMost = 50

/**
 * Where each entry of the history was left, by its key; a run's first entry has none. They outlive a reload and a
 * visit to another site, but the first page of a new visit opens at its top.
 */
export function readScrollPositions(): Map<string, number> {
  try {
    const positions = new Map<string, number>(JSON.parse(sessionStorage.getItem(name) ?? '[]'))
    const [start] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
    if (start?.type === 'navigate') positions.delete('')
    return positions
  } catch {
    return new Map()
  }
}

export function keepScrollPositions(positions: Map<string, number>) {
  try {
    sessionStorage.setItem(name, JSON.stringify([...positions].slice(-keptAtMost)))
  } catch {
    // A browser may refuse its storage.
  }
}
