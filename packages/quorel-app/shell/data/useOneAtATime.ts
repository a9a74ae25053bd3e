import { useRef, useState } from 'react'

/**
 * `run(work)` does nothing while an earlier one lasts: the second of two quick taps comes before the button
 * is drawn `busy`. What is paid goes through `useCharge` instead.
 */
export function useOneAtATime() {
  const running = useRef(false)
  const [busy, setBusy] = useState(false)

  async function run<Result>(work: () => Result | Promise<Result>) {
    if (running.current) return undefined
    running.current = true
    setBusy(true)
    try {
      return await work()
    } finally {
      running.current = false
      setBusy(false)
    }
  }

  return { run, busy, isRunning: () => running.current }
}
