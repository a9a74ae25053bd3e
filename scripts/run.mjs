import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))

export function run(command, args, options = {}) {
  const { status } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options })
  return status ?? 1
}

// Installs when the lock file has changed since the last install.
export function install() {
  const marker = `${root}node_modules/.installed`
  const lock = createHash('sha256')
    .update(readFileSync(`${root}package-lock.json`))
    .digest('hex')
  if (existsSync(marker) && readFileSync(marker, 'utf8') === lock) return
  if (run('npm', ['ci'])) process.exit(1)
  writeFileSync(marker, lock)
}

export const tool = (name, ...args) => run(process.execPath, [`${root}node_modules/.bin/${name}`, ...args])
