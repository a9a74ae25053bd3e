import { readFileSync } from 'node:fs'
import { basename } from 'node:path'
import { fileURLToPath } from 'node:url'
import { parseEnv } from 'node:util'
import { build, type PreviewServer, preview } from 'vite'
import { afterAll, beforeAll } from 'vitest'

const path = (name: string) => fileURLToPath(new URL(name, import.meta.url))
const configFile = path('../vite.config.ts')

/**
 * Serves a build of its own in which a file of this folder stands for every page, for journeys through what no
 * page shows. The release has no trace of it. The address is there once the tests run. `kept` are the pages that
 * stay themselves.
 */
export function serveTestPage(file: string, settings: Record<string, string> = {}, kept: string[] = []) {
  const served = { address: '' }
  let server: PreviewServer
  const testPage = {
    name: 'test-page',
    enforce: 'pre' as const,
    transform: (code: string, id: string) =>
      /\/shell\/start\/(pages|landingPages)\.ts$/.test(id)
        ? code.replace(/import\('([^']*)'\)/g, (line, page: string) =>
            kept.includes(basename(page)) ? line : `import('${path(file)}')`,
          )
        : null,
  }

  beforeAll(async () => {
    const outDir = path(`../../../.cache/${basename(file, '.tsx')}`)
    const previous = { ...process.env }
    Object.assign(process.env, parseEnv(readFileSync(path('../local.env'), 'utf8')), settings, {
      NODE_ENV: 'production',
    })
    await build({
      configFile,
      logLevel: 'error',
      plugins: [testPage],
      build: { outDir, emptyOutDir: true },
    })
    server = await preview({ configFile, build: { outDir }, preview: { port: 0 } })
    process.env = previous
    served.address = server.resolvedUrls!.local[0]!.replace(/\/$/, '')
  })
  afterAll(() => server.close())

  return served
}
