import { useRef, useState } from 'react'
import { useMessage } from '#/i18n/messages'

type Change = { name: string; flag: boolean }

/** Switches that flip at once and are saved meanwhile. A refused one goes back and says why. */
export function useOptimisticSwitches() {
  const { showError } = useMessage()
  const [unanswered, setUnanswered] = useState<Change[]>([])
  const queue = useRef<Promise<unknown>>(Promise.resolve())

  return {
    /** What the switch shows; `stored` is undefined until the settings are there. */
    shown: (name: string, stored: boolean | undefined) =>
      unanswered.findLast((change) => change.name === name)?.flag ?? stored,

    flip(name: string, flag: boolean, save: () => Promise<unknown>) {
      const change = { name, flag }
      setUnanswered((changes) => [...changes, change])
      // One after the other: each answer brings all settings, and a late one would undo a newer change.
      queue.current = queue.current
        .then(save)
        .catch(showError)
        .then(() => setUnanswered((changes) => changes.filter((other) => other !== change)))
    },
  }
}
