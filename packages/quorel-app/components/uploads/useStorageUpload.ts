import { useState } from 'react'
import { useCodeAhead } from '#/components/codeAhead'
import { NothingToTell } from '#/shell/data/nothingToTell'
import { fetchUnit } from '#/shell/navigation/chunkRecovery'
import { loadBackendStorage, loadStorageLibrary } from '#/shell/services/backend'
import { toExtension, toMimeType } from './fileTypes'
import { keepGoing } from './keepGoing'

export type Upload = { tmpPath: string; fileUrl: string }

/** A file as some phone plugins hand it over. */
type Base64File = { data: string; mimeType: string }

const toBlob = async ({ data, mimeType }: Base64File) =>
  (await fetch(`data:${mimeType};base64,${data}`)).blob()

/** Rejects with the reason of the signal, whatever the work is doing. */
const untilStopped = <Result>(signal: AbortSignal, work: Promise<Result>) =>
  Promise.race([
    work,
    new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(signal.reason))),
  ])

/**
 * Writes files into the temporary folder, where a mutation that gets `tmpPath` takes them over. Without a line an
 * upload waits, `stalled`, and goes on by itself; `cancel` ends it. `<Stoppable upload>` shows both.
 */
export function useStorageUpload() {
  const [progress, setProgress] = useState(0)
  const [stalled, setStalled] = useState(false)
  const [running, setRunning] = useState<readonly AbortController[]>([])
  useCodeAhead(() => loadStorageLibrary())

  async function send(file: Blob | Base64File, withExtension: boolean, signal: AbortSignal) {
    const content = 'data' in file ? await toBlob(file) : file
    const contentType = toMimeType('data' in file ? file.mimeType : file.type)
    const name = Math.round(Math.random() * 1e9) + (withExtension ? `.${toExtension(contentType)}` : '')
    const { storage, ref, uploadBytesResumable, getDownloadURL } = await fetchUnit(loadBackendStorage, () =>
      setStalled(!signal.aborted),
    )
    signal.throwIfAborted()
    setStalled(false)
    const task = uploadBytesResumable(ref(storage, `/tmp/${name}`), content, {
      contentType: contentType || undefined,
    })
    signal.addEventListener('abort', () => task.cancel())
    const rest = keepGoing(task, setStalled)
    task.on('state_changed', ({ bytesTransferred, totalBytes }) =>
      setProgress(Math.min(100, (bytesTransferred / Math.max(1, totalBytes)) * 100)),
    )
    try {
      const { ref: stored } = await task
      return { tmpPath: stored.fullPath, fileUrl: await getDownloadURL(stored) }
    } finally {
      rest()
      setProgress(0)
    }
  }

  async function upload(file: Blob | Base64File, { withExtension = false } = {}): Promise<Upload> {
    const stop = new AbortController()
    setRunning((others) => [...others, stop])
    try {
      return await untilStopped(stop.signal, send(file, withExtension, stop.signal))
    } finally {
      setStalled(false)
      setRunning((all) => all.filter((one) => one !== stop))
    }
  }

  function cancel() {
    for (const stop of running) stop.abort(new NothingToTell('The upload was stopped'))
  }

  return { upload, progress, uploading: running.length > 0, stalled, cancel }
}
