import Papa from 'papaparse'

type CsvRow = Record<string, string | undefined>

export const parseCsv = (text: string) =>
  Papa.parse<CsvRow>(text, { header: true, skipEmptyLines: true }).data

/** Excel saves a list, whatever it was before, in Windows' own encoding of Japanese. */
export function decodeCsv(file: ArrayBuffer | Uint8Array<ArrayBuffer>) {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(file)
  } catch {
    return new TextDecoder('shift_jis').decode(file)
  }
}

export async function parseCsvFromUrl(address: string) {
  const response = await fetch(address)
  if (!response.ok) throw new Error(`The upload answers ${response.status}`)
  return parseCsv(decodeCsv(await response.arrayBuffer()))
}

/** A row wins the choice whose number stands in its column `win`. */
export const toWinners = (rows: CsvRow[]) =>
  rows.flatMap((row) => {
    const win = row.win?.trim()
    if (!win) return []
    const { fullName, paymentMethod, appliedAt } = row
    const [itemId, purchaseCount] = [row[`choice${win}`], row[`purchaseCountChoice${win}`]]
    return [{ fullName, win, itemId, purchaseCount, paymentMethod, appliedAt }]
  })

export type Winner = ReturnType<typeof toWinners>[number]
