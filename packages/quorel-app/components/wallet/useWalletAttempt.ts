import { useOwnMessages } from '#/i18n/messages'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
import { reportError } from '#/shell/services/crashReporting'

/** Runs one dealing with a wallet at a time and shows its failure. With a `place` that is reported too. */
export function useWalletAttempt(place?: string) {
  const { showError, withdraw } = useOwnMessages()
  const { run, busy } = useOneAtATime()

  const attempt = (work: () => Promise<unknown>, atEnd?: () => void) =>
    run(async () => {
      withdraw()
      try {
        await work()
      } catch (error) {
        if (place) reportError(error, place)
        showError(error)
      }
      atEnd?.()
    })

  return { attempt, busy }
}
