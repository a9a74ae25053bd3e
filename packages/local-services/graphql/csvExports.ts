import { randomUUID } from 'node:crypto'
import type { LocalService } from '../service.ts'
import type { Context } from './types.ts'

type Cell = string | number | null | undefined

const files = new Map<string, string>()

function toCell(value: Cell) {
  if (typeof value !== 'string') return value ?? ''
  // A spreadsheet would run a name that looks like a formula.
  return `"${value.replace(/^[=+\-@\t\r]/, "'$&").replaceAll('"', '""')}"`
}

/** Makes the file NAME.csv of these rows, under an address that nobody can guess. */
export function exportCsv(name: string, rows: Cell[][], { origin }: Context) {
  const path = `/local/exports/${randomUUID()}/${encodeURIComponent(name)}.csv`
  files.set(path, `\uFEFF${rows.map((row) => `${row.map(toCell).join(',')}\r\n`).join('')}`)
  return { csvUrl: origin + path }
}

export const exportService: LocalService = {
  handle(request, response) {
    const file = files.get(request.url ?? '')
    response.writeHead(file ? 200 : 404, { 'content-type': 'text/csv; charset=utf-8' }).end(file)
  },
}
