// @vitest-environment node
import { deleteApp, type FirebaseApp, initializeApp } from '@firebase/app'
import {
  connectStorageEmulator,
  type FirebaseStorage,
  getDownloadURL,
  getStorage,
  ref,
  uploadBytesResumable,
  uploadString,
} from '@firebase/storage'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { startTestServer } from '../testServer.ts'

let server: Awaited<ReturnType<typeof startTestServer>>
let app: FirebaseApp
let storage: FirebaseStorage

beforeAll(async () => {
  server = await startTestServer()
  // The second argument names the app, so it does not become the default one.
  app = initializeApp({ projectId: 'local', storageBucket: 'local.appspot.com' }, 'storage')
  storage = getStorage(app)
  // Must come before the first request through `storage`, or the client would address the public
  // service. The port is known once the server runs, as it is a free one picked at start.
  connectStorageEmulator(storage, 'localhost', Number(new URL(server.address).port))
})

afterAll(async () => {
  server.close()
  await deleteApp(app)
})

test('a big file arrives whole, in parts, with its progress', async () => {
  // As 251 is prime, the pattern does not line up with parts sized in powers of two, so a part
  // stored at a wrong offset changes the bytes.
  const content = new Uint8Array(3_000_000).map((_, index) => index % 251)
  const seen: number[] = []
  const task = uploadBytesResumable(ref(storage, '/tmp/1.mp4'), content, { contentType: 'video/mp4' })
  task.on('state_changed', ({ bytesTransferred }) => seen.push(bytesTransferred))
  const { ref: stored } = await task
  expect(seen.length).toBeGreaterThan(2)

  const answer = await fetch(await getDownloadURL(stored))
  expect(answer.headers.get('content-type')).toBe('video/mp4')
  expect(Buffer.from(await answer.arrayBuffer()).equals(Buffer.from(content))).toBe(true)
  // Both ends of a range count, so 10-13 asks for four bytes, and below index 251 a byte equals
  // its index.
  const part = await fetch(await getDownloadURL(stored), { headers: { range: 'bytes=10-13' } })
  expect([...new Uint8Array(await part.arrayBuffer())]).toEqual([10, 11, 12, 13])
})

test('a base64 text arrives as the bytes that it stands for', async () => {
  // The text has a blank line of its own, the same `\r\n\r\n` that ends the head of a multipart
  // part, so a split at the wrong one would cut it.
  const { ref: stored } = await uploadString(ref(storage, '/tmp/2.csv'), btoa('a,b\r\n\r\n1,2'), 'base64', {
    contentType: 'text/csv',
  })
  expect(stored.fullPath).toBe('tmp/2.csv')
  expect(await (await fetch(await getDownloadURL(stored))).text()).toBe('a,b\r\n\r\n1,2')
})
