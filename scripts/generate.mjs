import { spawnSync } from 'node:child_process'
import { existsSync, readdirSync, rmSync } from 'node:fs'
import { pathToFileURL } from 'node:url'
import { generateTextKeys } from '../packages/quorel-app/i18n/textKeys.mjs'
import { install, root } from './run.mjs'

// Git moves a document without its typed copy, which would then hide a wrong import or break the types.
function removeOrphans() {
  for (const floor of ['features', 'console', 'components']) {
    const folder = `${root}packages/quorel-app/${floor}/`
    for (const name of readdirSync(folder, { recursive: true }))
      if (!existsSync(folder + name.replace(/(\.texts)?\.generated\.ts$/, '.graphql'))) rmSync(folder + name)
  }
}

export function generate() {
  install()
  removeOrphans()
  generateTextKeys()
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    [`${root}node_modules/.bin/graphql-codegen`, '-c', 'packages/quorel-app/codegen.config.cjs'],
    { cwd: root, encoding: 'utf8' },
  )
  if (status) {
    console.error(stdout, stderr)
    process.exit(1)
  }
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) generate()
