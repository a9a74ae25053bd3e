// @vitest-environment node
import { once } from 'node:events'
import { Readable } from 'node:stream'
import { text } from 'node:stream/consumers'
import { expect, test } from 'vitest'
import { append, createObject, readObject } from './uploads.ts'

test('an upload can be read again after a reader has broken off', async () => {
  const film = createObject('bucket', 'tmp/film', 'video/mp4')
  await append(film, Readable.from(['a long film']), 0)
  // By the time of `close`, a stream that closes its descriptor would have done so, and the read
  // below would fail.
  await once(readObject(film, 0, 10).destroy(), 'close')
  // Both ends count, so 2 to 5 is four letters.
  expect(await text(readObject(film, 2, 5))).toBe('long')
})
