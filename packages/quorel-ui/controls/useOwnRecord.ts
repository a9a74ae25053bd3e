import { useState } from 'react'

/**
 * A field's own record of what it shows. What the screen passes replaces it whenever that changes;
 * a screen that passes nothing, or the same again, leaves it alone.
 */
export function useOwnRecord<Value>(passed: Value, identify: (value: Value) => unknown) {
  const [seen, setSeen] = useState(() => identify(passed))
  const [shown, setShown] = useState(passed)

  const identity = identify(passed)
  if (!Object.is(identity, seen)) {
    setSeen(identity)
    setShown(passed)
  }
  return [shown, setShown] as const
}
