/** The places of a mask that take a character: "0" a digit, "a" a word character. The rest is fixed. */
const accepts: Record<string, RegExp> = { '0': /\d/, a: /\w/ }

interface Edit {
  mask: string
  /** Words what comes in one go, from the clipboard or the browser, as the mask has it. */
  readPasted?: (text: string) => string
  /** What stands in a place that is still empty. */
  blank: string
  before: { text: string; caret: number }
  after: { text: string; caret: number }
}

/**
 * Fits an edit into the mask. Every character keeps its place, whatever is typed or deleted beside it. Around a "/"
 * stand the parts of a date: "1/" is the month 01, and 2030 the year 30.
 */
export function fitIntoMask({ mask, blank, before, after, readPasted = (text) => text }: Edit) {
  // A text that the mask never saw, such as a stored value, is laid out anew.
  const isKnown = before.text.length === mask.length
  const old = isKnown ? before.text : ''
  const caret = isKnown ? after.caret : after.text.length

  const places = [...mask].map((place, index) => (accepts[place] ? (old[index] ?? blank) : place))
  const clear = (from: number, to: number) => {
    for (let index = from; index < to; index++) if (accepts[mask[index]!]) places[index] = blank
  }
  const lastFilled = (end: number) =>
    places.findLastIndex((text, index) => index < end && accepts[mask[index]!] && text !== blank)

  const removedEnd = Math.max(0, old.length - (after.text.length - caret))
  let start = 0
  while (start < Math.min(caret, removedEnd) && after.text[start] === old[start]) start++
  const given = after.text.slice(start, caret).normalize('NFKC')
  const typed = given.length > 1 ? readPasted(given) : given

  const isBehindText = lastFilled(mask.length) < start
  const isBackspace = !typed && caret < before.caret
  // Behind the text the empty places are skipped: typing continues it, deleting takes its end.
  let position = isBehindText ? Math.max(0, lastFilled(start) + (isBackspace ? 0 : 1)) : start
  clear(isBackspace ? position : start, removedEnd)

  const isYear = (end: number) =>
    end === mask.length && mask.endsWith('/00') && places.slice(-2).join('') === '20'
  for (const character of typed) {
    if (character === '/' && mask[position + 1] === '/' && /\d/.test(places[position - 1] ?? '')) {
      places.splice(position - 1, 2, '0', places[position - 1]!)
      position++
    }
    if (isYear(position) && /\d/.test(character)) {
      position -= 2
      clear(position, mask.length)
    }
    while (position < mask.length && !accepts[mask[position]!] && mask[position] !== character) position++
    const place = accepts[mask[position]!]
    if (!place) position++
    else if (place.test(character)) places[position++] = character
  }

  return lastFilled(mask.length) < 0
    ? { text: '', caret: 0 }
    : { text: places.join(''), caret: Math.min(position, mask.length) }
}
