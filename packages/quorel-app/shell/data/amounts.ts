/** A whole number with commas. The first `Intl.NumberFormat` of a run takes a phone 100 ms. */
export function formatAmount(amount?: number | null) {
  const digits = String(Math.round(Math.abs(amount ?? 0))).replace(/\B(?=(\d{3})+$)/g, ',')
  return Number(amount) < 0 && digits !== '0' ? `-${digits}` : digits
}

/** Sets hyphens into the first run of digits that is long enough for a phone number. */
export const formatPhoneNumber = (phone?: number | string | null) =>
  String(phone ?? '').replace(/(\d*)(\d{4})(\d{4})/, '$1-$2-$3')

/** What the clipboard or the browser gives with Japan's country code, for a field that takes the digits alone. */
export const asDialledInJapan = (phone: string) => phone.replace(/^\s*\+81[\s-]*(\(0\)|0)?/, '0')
