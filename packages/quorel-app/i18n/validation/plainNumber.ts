const thousands = /^[+-]?\d{1,3}(,\d{3})+(\.\d+)?$/

// On Japanese keyboards the backslash is a yen sign too.
const yen = /^\s*[¥\\]|円\s*$/g

/** The number in plain digits: people write wide ones, commas between the thousands, and paste prices. */
export function toPlainNumber(typed: string) {
  const text = typed.normalize('NFKC').replace(yen, '').trim()
  return thousands.test(text) ? text.replaceAll(',', '') : text
}

/** What a field holds while it is typed; 0 while it is no number. */
export const amountOf = (typed: unknown) => Number(toPlainNumber(`${typed ?? ''}`)) || 0
