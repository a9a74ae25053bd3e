import { parseAddress } from '#/shell/navigation/parseAddress'

// Other letters end an address: Japanese sentences go on without a space.
const address = /https?:\/\/[\w\-.~:/?#[\]@!$&'()*+,;=%]+/gi

/** Punctuation after an address belongs to the sentence, as does a bracket that was opened before it. */
function withoutSentenceEnd(text: string) {
  let unopened = text.split(')').length - text.split('(').length
  let end = text.length
  for (; end > 0; end--) {
    const last = text.charAt(end - 1)
    if (last === ')' && unopened > 0) unopened--
    else if (!".,:;!?'*".includes(last)) break
  }
  return text.slice(0, end)
}

interface TextPiece {
  text: string
  isLink: boolean
}

/** Cuts a text into web addresses and what stands between them. */
export function findLinks(text: string): TextPiece[] {
  const pieces: TextPiece[] = []
  let position = 0
  for (const match of text.matchAll(address)) {
    const link = withoutSentenceEnd(match[0])
    if (!parseAddress(link)) continue
    if (match.index > position) pieces.push({ text: text.slice(position, match.index), isLink: false })
    pieces.push({ text: link, isLink: true })
    position = match.index + link.length
  }
  if (position < text.length) pieces.push({ text: text.slice(position), isLink: false })
  return pieces
}
