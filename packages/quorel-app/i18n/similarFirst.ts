import type { Texts } from './lookup.ts'

const window = 6

const entries = (texts: Texts): string[] =>
  Object.entries(texts).flatMap(([key, value]) =>
    typeof value === 'string' ? [`${key}:${value}`, value] : entries(value),
  )

/** Puts namespaces with common texts side by side, where a compressor sees them together: 6% fewer bytes. */
export function similarFirst(texts: Texts): Texts {
  const left = new Map(
    Object.entries(texts).map(([name, group]) => [
      name,
      new Set(typeof group === 'string' ? [] : entries(group)),
    ]),
  )
  const ordered: [string, Set<string>][] = []
  while (left.size) {
    const near = ordered.slice(-window).map(([, set]) => set)
    const likeness = (set: Set<string>) => {
      let common = 0
      let size = 200
      for (const text of set) {
        size += text.length
        if (near.some((other) => other.has(text))) common += text.length
      }
      return common / size
    }
    const next = [...left].reduce((best, entry) => (likeness(entry[1]) > likeness(best[1]) ? entry : best))
    ordered.push(next)
    left.delete(next[0])
  }
  return Object.fromEntries(ordered.map(([name]) => [name, texts[name]!]))
}
