import { execFileSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { parseEnv } from 'node:util'
import { preview } from 'vite'
import type { TestProject } from 'vitest/node'

const path = (name: string) => fileURLToPath(new URL(name, import.meta.url))
const outDir = path('../../../.cache/journeys')
const configFile = path('../vite.config.ts')

declare module 'vitest' {
  interface ProvidedContext {
    address: string
  }
}

// The journeys see what users get: a release build, given the addresses of the services on this machine.
export default async function serve({ provide }: TestProject) {
  const served = process.env.TEST_ADDRESS
  if (served) return provide('address', served)

  const vite = path('../../../node_modules/.bin/vite')
  const settings = parseEnv(readFileSync(path('../local.env'), 'utf8'))
  execFileSync(
    process.execPath,
    [vite, 'build', '--config', configFile, '--outDir', outDir, '--emptyOutDir'],
    {
      env: { ...process.env, ...settings, NODE_ENV: 'production' },
      stdio: ['ignore', 'ignore', 'inherit'],
    },
  )
  const server = await preview({ configFile, build: { outDir }, preview: { port: 4300 }, logLevel: 'warn' })
  provide('address', server.resolvedUrls!.local[0]!.replace(/\/$/, ''))
  return () => server.close()
}
