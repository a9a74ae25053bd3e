import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { onTestFinished } from 'vitest'

/** The path of a file for a file dialog. Handed over as bytes, a large one would take many seconds. */
export function fileOnDisk(name: string, content: Buffer) {
  const folder = mkdtempSync(join(tmpdir(), 'journey-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  const path = join(folder, name)
  writeFileSync(path, content)
  return path
}
