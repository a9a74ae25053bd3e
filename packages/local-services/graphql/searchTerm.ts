/** Without hyphens, and with all widths, cases and both kinds of kana as one. */
const plain = (text: string) =>
  text
    .normalize('NFKC')
    .toLowerCase()
    .replaceAll('-', '')
    .replace(/[ぁ-ゖ]/g, (kana) => String.fromCharCode(kana.charCodeAt(0) + 0x60))

/** Whether each word of a search stands in one of the texts, across its blanks too. */
export function isFoundBy(term: string, texts: (string | null | undefined)[]) {
  if (!term.trim()) return true
  const found = texts.map((text) => plain(text ?? '').replace(/\s/g, ''))
  return plain(term.trim())
    .split(/\s+/)
    .every((word) => found.some((text) => text.includes(word)))
}
