import { ArtistPaymentType } from '#/api/enumerations/artists'
import { dayInJapan } from '#/i18n/japanTime'
import { now } from '#/shell/data/clock'
import type { ConsoleRevenueQuery } from './ConsoleRevenue.generated'

export type Account = NonNullable<ConsoleRevenueQuery['artist']>

const isInvoiced = ({ paymentType }: Account) => paymentType === ArtistPaymentType.Billing

export const mayApplyForPayout = (artist: Account) => !isInvoiced(artist) && artist.status === 'active'

/** What an artist is asked to register. */
export type MissingRegistration = 'bank' | 'business' | 'businessAndBank'

export function missingRegistration(artist: Account): MissingRegistration | undefined {
  if (isInvoiced(artist)) return undefined
  if (!artist.bank) return artist.business ? 'bank' : 'businessAndBank'
  return artist.business ? undefined : 'business'
}

const yearOf = (time: number) => dayInJapan(time).year()

/** The last five calendar years in which the artist existed, the newest first. */
export function exportableYears(createdAt?: number | null, time = now()) {
  if (!createdAt) return []
  const years = [0, 1, 2, 3, 4].map((ago) => yearOf(time) - ago)
  return years.filter((year) => year >= yearOf(createdAt))
}
