import useEventCallback from '@mui/utils/useEventCallback'
import { useRef, useState } from 'react'
import { useMessage } from '#/i18n/messages'
import type { Loaded } from '#/shell/data/useLoaded'

type Change = { name: string; flag: boolean }

/** Lets a request reach the service although its page is closed. */
export const outlivesPage = { fetchOptions: { keepalive: true } }

/** The last moment to send anything: nothing tells a page that it is about to be closed. */
const whenHidden = () =>
  new Promise((resolve) => document.addEventListener('visibilitychange', resolve, { once: true }))

/** Switches of the stored `settings` that flip at once and are saved meanwhile. A refused one goes back and says why. */
export function useOptimisticSwitches(settings: Loaded<unknown>[]) {
  const { showError } = useMessage()
  const [changes, setChanges] = useState<Change[]>([])
  const [saves] = useState(() => new Map<string, Promise<unknown>>())
  const [newest] = useState(() => new Map<string, Change>())
  const running = useRef(0)
  const hasCrossed = useRef(false)
  const readAgain = useEventCallback(() =>
    Promise.allSettled(settings.map((record) => record.status === 'ready' && record.askAgain?.())),
  )
  const withdraw = (change?: Change) =>
    setChanges((changes) => (change ? changes.filter((other) => other !== change) : []))

  return {
    /** What the switch shows; `stored` is undefined until the settings are there. */
    shown: (name: string, stored: boolean | undefined) =>
      changes.findLast((change) => change.name === name)?.flag ?? stored,

    async flip(name: string, flag: boolean, save: () => Promise<unknown>) {
      const change = { name, flag }
      setChanges((changes) => [...changes, change])
      newest.set(name, change)
      // Each leaves at once, but for a second flip of the same switch, which must not overtake the first.
      const earlier = saves.get(name)
      const saveNewest = async () => newest.get(name) === change && save()
      const saving = (earlier ? Promise.race([earlier, whenHidden()]).then(saveNewest) : save()).catch(
        (error) => {
          withdraw(change)
          showError(error)
        },
      )
      saves.set(name, saving)
      hasCrossed.current ||= running.current > 0
      running.current++
      await saving
      if (saves.get(name) === saving) saves.delete(name)
      if (--running.current) return
      // Each answer has brought all settings, and the last to come needn't be the newest.
      if (hasCrossed.current) await readAgain()
      if (running.current) return
      hasCrossed.current = false
      withdraw()
    },
  }
}
