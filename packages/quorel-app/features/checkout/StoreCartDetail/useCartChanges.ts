import { useRef, useState } from 'react'

interface Change {
  key: string
  /** The line's count once this change is made. */
  count: number
}

/**
 * Shows a change of a line at once, and sends the changes in turn, so that no two answers cross. A failed one takes
 * the line's later changes with it: they were made on a count that never came about.
 */
export function useCartChanges() {
  const waiting = useRef<Change[]>([])
  const [shown, setShown] = useState<Change[]>([])
  const last = useRef(Promise.resolve())
  const failures = useRef(0)
  const keep = (changes: Change[]) => {
    waiting.current = changes
    setShown(changes)
  }
  const countIn = (changes: Change[], line: Change) =>
    changes.findLast(({ key }) => key === line.key)?.count ?? line.count

  return {
    isChanging: shown.length > 0,
    countOf: (line: Change) => countIn(shown, line),
    /** `send` answers whether the service made the change, and never rejects. */
    change(line: Change, by: number, send: () => Promise<boolean>) {
      const change = { key: line.key, count: countIn(waiting.current, line) + by }
      if (change.count < 0) return
      keep([...waiting.current, change])
      last.current = last.current.then(async () => {
        if (!waiting.current.includes(change)) return
        const isMade = await send()
        if (!isMade) failures.current += 1
        keep(waiting.current.filter((other) => (isMade ? other !== change : other.key !== change.key)))
      })
    },
    /** Waits for the last change; false when one of those that were waiting failed. */
    async settled() {
      const before = failures.current
      await last.current
      return failures.current === before
    },
  }
}
