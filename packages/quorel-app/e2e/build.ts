import { execFile } from 'node:child_process'
import { createHash } from 'node:crypto'
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
} from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { parseEnv, promisify } from 'node:util'
import type { TestProject } from 'vitest/node'

declare module 'vitest' {
  interface ProvidedContext {
    build: string
  }
}

const root = fileURLToPath(new URL('../../../', import.meta.url))
const app = join(root, 'packages/quorel-app')
const builds = join(root, '.cache/builds')
const keptFor = 20 * 60_000

// Tests, and of this folder all but its pages and their configuration, don't get into a build.
const isLeftOut = /node_modules|\/dist\/|\.test\.tsx?$|\/e2e\/(?!vite\.config).*\.ts$/

function fingerprint(settings: object) {
  const files = [app, join(root, 'packages/quorel-ui')]
    .flatMap((folder) =>
      readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((name) => join(folder, name)),
    )
    .filter((file) => !isLeftOut.test(file))
  const hash = createHash('sha1').update(JSON.stringify(settings))
  for (const file of [
    ...files,
    join(root, 'package-lock.json'),
    join(root, 'packages/local-services/plugin.ts'),
  ]) {
    const stats = statSync(file)
    if (stats.isFile()) hash.update(`${file} ${stats.size} ${stats.mtimeMs}`)
  }
  return hash.digest('hex').slice(0, 12)
}

/**
 * The folder of a release build that speaks to the services on this machine. It is named after its sources and never
 * changes, so runs can share it, and a run after a change to a journey alone builds nothing.
 */
export async function buildApplication(ownSettings: Record<string, string> = {}) {
  const settings = { ...parseEnv(readFileSync(join(app, 'local.env'), 'utf8')), ...ownSettings }
  const folder = join(builds, fingerprint(settings))
  if (!existsSync(folder)) {
    mkdirSync(builds, { recursive: true })
    const draft = mkdtempSync(`${folder}-`)
    const vite = join(root, 'node_modules/.bin/vite')
    const config = join(app, 'e2e/vite.config.ts')
    // Builds may run side by side, as each has a folder of its own.
    const options = ['--config', config, '--outDir', draft, '--bypass-lock', '--logLevel', 'error']
    await promisify(execFile)(process.execPath, [vite, 'build', ...options], {
      env: { ...process.env, ...settings, NODE_ENV: 'production' },
    })
    try {
      renameSync(draft, folder)
    } catch (error) {
      // Another run may have been quicker.
      if (!existsSync(folder)) throw error
    }
  }
  utimesSync(folder, new Date(), new Date())
  return folder
}

function removeUnusedBuilds() {
  for (const name of readdirSync(builds)) {
    const lastUse = statSync(join(builds, name), { throwIfNoEntry: false })?.mtimeMs ?? 0
    if (Date.now() - lastUse > keptFor) rmSync(join(builds, name), { recursive: true, force: true })
  }
}

export default async function setUp({ provide }: TestProject) {
  if (process.env.TEST_ADDRESS) return
  const given = process.env.TEST_BUILD
  provide('build', given ?? (await buildApplication()))
  if (!given) removeUnusedBuilds()
}
