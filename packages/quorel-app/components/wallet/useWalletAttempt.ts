import { useRef, useState } from 'react'
import { useOwnErrors } from '#/i18n/messages'
import { reportError } from '#/shell/services/crashReporting'

/** Runs one dealing with a wallet at a time and shows its failure. With a `place` that is reported too. */
export function useWalletAttempt(place?: string) {
  const { showError, withdrawErrors } = useOwnErrors()
  const running = useRef(false)
  const [busy, setBusy] = useState(false)

  async function attempt(work: () => Promise<unknown>, atEnd?: () => void) {
    if (running.current) return
    running.current = true
    setBusy(true)
    withdrawErrors()
    try {
      await work()
    } catch (error) {
      if (place) reportError(error, place)
      showError(error)
    }
    running.current = false
    setBusy(false)
    atEnd?.()
  }

  return { attempt, busy }
}
