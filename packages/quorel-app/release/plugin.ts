import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { type Plugin, runnerImport } from 'vite'
import type { TenantConfig } from '../shell/config/tenantConfig.ts'
import { contentPolicy } from './contentPolicy.ts'
import {
  hostPage,
  liveUpdateManifest,
  liveUpdateManifestName,
  notFoundContent,
  robots,
  serverErrorContent,
  sitemap,
} from './hostFiles.ts'
import { checkSettings, type Settings } from './settings.ts'

const file = (path: string) => fileURLToPath(new URL(path, import.meta.url))
const readJson = (path: string) => JSON.parse(readFileSync(path, 'utf8'))
const japanese = (namespace: string) => readJson(file(`../i18n/ja/${namespace}.json`))
const load = async <Module>(path: string) => (await runnerImport<Module>(file(path))).module

/** Stops a release that couldn't start, and adds the files that hosts, crawlers and phones ask for. */
export function release(settings: Settings): Plugin {
  let tenant: TenantConfig
  let print: (line: string) => void
  let policy = ''
  return {
    name: 'release',
    apply: 'build',
    async configResolved({ logger }) {
      print = (line) => logger.info(line)
      tenant = (await load<{ tenant: TenantConfig }>(`../tenants/${settings.QUOREL_TENANT}.ts`)).tenant
      const needsArtist = tenant.applicationType === 'standalone' && !tenant.artistId
      const { missing, warnings } = checkSettings(settings, { needsArtist })
      if (missing.length) throw new Error(`The application can't start without ${missing.join(', ')}.`)
      // A build for the services on this machine is no release to anybody.
      if (!settings.QUOREL_GRAPHQL_URL?.startsWith('/')) for (const warning of warnings) logger.warn(warning)
    },
    async writeBundle({ dir = '' }) {
      const { publicPaths } = await load<typeof import('./publicPaths.ts')>('./publicPaths.ts')
      const { QUOREL_WEB_URL = '', QUOREL_ENVIRONMENT = 'production' } = settings
      const site = QUOREL_WEB_URL.replace(/\/$/, '')
      const { appName, theme } = tenant
      const index = readFileSync(join(dir, 'index.html'), 'utf8')
      const webManifest = readJson(file('../public/assets/manifest.json'))
      const page = (path: '/404' | '/500', content: string) => hostPage(index, { path, content, ...theme })
      const files = {
        '404.html': page('/404', notFoundContent(japanese('notFoundWeb'))),
        '500.html': page('/500', serverErrorContent(japanese('serverError'))),
        'robots.txt': robots(site, QUOREL_ENVIRONMENT === 'production'),
        'sitemap.xml': sitemap(
          site ? publicPaths(tenant, QUOREL_ENVIRONMENT).map((path) => site + path) : [],
        ),
        'assets/manifest.json': JSON.stringify(
          { name: appName, short_name: appName, ...webManifest },
          null,
          2,
        ),
      }
      for (const [name, content] of Object.entries(files)) writeFileSync(join(dir, name), content)
      writeFileSync(join(dir, liveUpdateManifestName), JSON.stringify(liveUpdateManifest(dir), null, 2))
      policy = contentPolicy(index, settings)
    },
    // The list of files is printed before this.
    closeBundle() {
      if (policy) print(`Content-Security-Policy: ${policy}`)
    },
  }
}
