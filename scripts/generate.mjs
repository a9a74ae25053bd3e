import { spawnSync } from 'node:child_process'
import { pathToFileURL } from 'node:url'
import { generateTextKeys } from '../packages/quorel-app/i18n/textKeys.mjs'
import { install, root } from './run.mjs'

export function generate() {
  install()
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
