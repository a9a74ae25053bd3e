import { expect, test } from 'vitest'
import { codeButtonOf } from './codeButton'

test.each([
  [{ isLoggedIn: false, isAcquired: true }, 'signUp'],
  [{ isLoggedIn: true, isAcquired: true, canBeObtain: true }, 'claimed'],
  [{ isLoggedIn: true, isAcquired: false, canBeObtain: false }, 'unavailable'],
  [{ isLoggedIn: true, isAcquired: false }, 'claim'],
])('%j offers %s', (code, button) => expect(codeButtonOf(code)).toBe(button))
