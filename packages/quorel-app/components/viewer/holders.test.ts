import { expect, test } from 'vitest'
import { countHolders } from './holders'

test('a protection stays on until its last holder lets go, and nobody can let go in advance', () => {
  const switched: boolean[] = []
  const { hold, release } = countHolders((on) => switched.push(on))
  release()
  hold()
  hold()
  release()
  expect(switched).toEqual([true])
  release()
  expect(switched).toEqual([true, false])
})
