import { inTime } from '#/shell/device/inTime'
import { isNativeApp } from '#/shell/device/platform'
import { readStoredUser, storedUserKey } from './storedUser'

const database = 'firebaseLocalStorageDb'
const table = 'firebaseLocalStorage'
const patience = 3000

const answered = <Value>(request: IDBRequest<Value>) =>
  new Promise<Value>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

async function move() {
  if (!(await indexedDB.databases()).some(({ name }) => name === database)) return
  const opened = await answered(indexedDB.open(database))
  const entry = await answered(opened.transaction(table).objectStore(table).get(storedUserKey))
  opened.close()
  if (entry?.value && !readStoredUser()) localStorage.setItem(storedUserKey, JSON.stringify(entry.value))
  indexedDB.deleteDatabase(database)
}

/** Earlier releases kept a browser's sign-in in a database. A page that was frozen with it may hold it for ever. */
export async function adoptFormerSignIn() {
  if (!isNativeApp()) await inTime(patience, move()).catch(() => undefined)
}
