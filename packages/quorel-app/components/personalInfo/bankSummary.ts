import type { TextOptions } from '#/i18n/lookup'
import type { PersonalInfo } from './personalInfoValues'

export type Bank = NonNullable<PersonalInfo['bank']>

/** Fills a text with the six fields; `translate` also knows the account types. */
export function bankSummary(
  bank: Bank | null | undefined,
  key: string,
  translate: (key: string, options?: TextOptions) => string,
) {
  // Whoever has no account may still have its record, empty.
  if (!bank?.accountNumber) return undefined
  const fields = Object.fromEntries(Object.entries(bank).map(([name, value]) => [name, value ?? '']))
  const accountType = bank.accountType ? translate(bank.accountType) : ''
  // The text ends both names with the words that the form's examples ask the user to type.
  return translate(key, { ...fields, accountType }).replace(/(銀行|支店)\1/g, '$1')
}
