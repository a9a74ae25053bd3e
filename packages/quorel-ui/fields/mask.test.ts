import { expect, test } from 'vitest'
import { fitIntoMask } from './mask.ts'

const blank = '_'
const at = (marked: string) => ({ text: marked.replace('|', ''), caret: marked.indexOf('|') })

// "|" is the caret.
test.each([
  ['typing fills the fixed places in', '00/00', '12|/__', '123|/__', '12/3|_'],
  ['the first character shows the whole mask', '00/00', '|', '1|', '1|_/__'],
  ['a character of another kind changes nothing', '00/00', '1|_/__', '1x|_/__', '1|_/__'],
  ['typing behind the text continues it', '00000m', '15___m|', '15___m0|', '150|__m'],
  ['deleting keeps the others in place', '0000', '12|34', '1|34', '1|_34'],
  ['typing into the gap fills it', '0000', '1|_34', '12|_34', '12|34'],
  ['deleting behind the text takes its end', '00/00', '12/|__', '12|__', '1|_/__'],
  ['deleting forwards there takes nothing', '0000', '12|__', '12|_', '12|__'],
  ['deleting a marked middle part', '0000 0000', '1234 56|78', '12|78', '12|__ __78'],
  ['deleting the last character empties the field', '00/00', '1|_/__', '|_/__', '|'],
  ['pasting with and without the fixed places', '0000 0000', '|', '1234 5678|', '1234 5678|'],
  ['pasting more than fits', '000', '|', '12345|', '123|'],
  ['a stored value is laid out anew', '00/00', '123|', '1234|', '12/34|'],
  ['a month of one digit', '00/00', '1|_/__', '1/|_/__', '01/|__'],
  ['a pasted date with a short month', '00/00', '|', '1/30|', '01/30|'],
  ['a pasted date with a whole year', '00/00', '|', '12/2030|', '12/30|'],
  ['a whole year, digit by digit', '00/00', '12/20|', '12/203|', '12/3|_'],
  ['full-width digits count as digits', '000', '|', '１２|', '12|_'],
])('%s', (_title, mask, before, after, expected) => {
  expect(fitIntoMask({ mask, blank, before: at(before), after: at(after) })).toEqual(at(expected))
})
