import type { UploadTask } from '@firebase/storage'
import { atNextChance, growingPause } from '#/shell/device/onReconnect'

const patience = 12_000

// The library's own pauses grow to minutes, and a request that nobody answers would hold it for ever.
function tryAgain(task: UploadTask) {
  Object.assign(task, { sleepTime: 0 })
  task.pause()
  task.resume()
}

/** Sends an upload on whenever there may be a line again. `onStall` hears whether it stands still. */
export function keepGoing(task: UploadTask, onStall: (isStalled: boolean) => void) {
  let sent: number | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  let callOff = () => {}
  const rest = () => {
    clearTimeout(timer)
    callOff()
  }
  const keepTrying = (nextPause = growingPause()) => {
    callOff = atNextChance(nextPause(), () => {
      tryAgain(task)
      keepTrying(nextPause)
    })
  }
  const stopListening = task.on('state_changed', ({ bytesTransferred }) => {
    if (bytesTransferred === sent) return
    sent = bytesTransferred
    rest()
    onStall(false)
    timer = setTimeout(() => {
      onStall(true)
      keepTrying()
    }, patience)
  })
  return () => {
    rest()
    stopListening()
  }
}
