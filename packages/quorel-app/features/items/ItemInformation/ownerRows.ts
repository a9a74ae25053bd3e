import type { OwnerRow } from '#/components/items/SerialOwnerTable'

type OwnSerial = Omit<OwnerRow, 'sku' | 'user'> & { serial: Pick<OwnerRow, 'sku'> | null }

const numberOf = ({ formattedSerialNumber }: OwnerRow) =>
  Number.parseInt(formattedSerialNumber?.replace('#', '') ?? '', 10) || 0

/** The holder's serials in rising order, then all others as the service lists them; no number shows twice. */
export function ownerRows(
  serials: readonly OwnSerial[],
  holder: OwnerRow['user'],
  itemSerials: readonly OwnerRow[],
): (OwnerRow | null)[] {
  const own = serials
    .map((copy) => ({ ...copy, sku: copy.serial?.sku, user: holder, isOwn: true }))
    .sort((one, other) => numberOf(one) - numberOf(other))
  const listed = new Set(own.map((row) => row.formattedSerialNumber))
  return [...own, ...itemSerials.map((row) => (listed.has(row.formattedSerialNumber) ? null : row))]
}
