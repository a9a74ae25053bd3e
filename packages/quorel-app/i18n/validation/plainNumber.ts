const thousands = /^[+-]?\d{1,3}(,\d{3})+(\.\d+)?$/

/** The number in plain digits: people write wide ones, and commas between the thousands. */
export function toPlainNumber(typed: string) {
  const text = typed.normalize('NFKC').trim()
  return thousands.test(text) ? text.replaceAll(',', '') : text
}

/** What a field holds while it is typed; 0 while it is no number. */
export const amountOf = (typed: unknown) => Number(toPlainNumber(`${typed ?? ''}`)) || 0
