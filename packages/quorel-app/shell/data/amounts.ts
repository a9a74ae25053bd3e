const amounts = new Intl.NumberFormat('en-US', { maximumFractionDigits: 0, signDisplay: 'negative' })

export const formatAmount = (amount?: number | null) => amounts.format(amount ?? 0)

/** Sets hyphens into the first run of digits that is long enough for a phone number. */
export const formatPhoneNumber = (phone?: number | string | null) =>
  String(phone ?? '').replace(/(\d*)(\d{4})(\d{4})/, '$1-$2-$3')
