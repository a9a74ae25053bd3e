import { fileURLToPath } from 'node:url'
import { type Plugin, type ResolvedConfig, type Rolldown, runnerImport } from 'vite'
import type { TenantConfig } from '../shell/config/tenantConfig.ts'
import { isSafari } from '../shell/navigation/isSafari.ts'
import { usableToken } from '../shell/session/user.ts'
import { fetchTheme, type HeadStart, headStart } from './headStart.ts'
import type { Settings } from './settings.ts'
import { watchFirstLoad } from './watchFirstLoad.ts'

/** The files that a module needs beyond the first load. */
function filesOf(bundle: Rolldown.OutputBundle, moduleName: string) {
  const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
  const isNamed = (id: string | null) => id?.replace(/\.tsx?$/, '').endsWith(`/${moduleName}`)
  const needed = new Set(chunks.filter((chunk) => [chunk.facadeModuleId, ...chunk.moduleIds].some(isNamed)))
  for (const { imports } of needed)
    for (const name of imports) needed.add(bundle[name] as Rolldown.OutputChunk)
  return [...needed].filter(({ isEntry }) => !isEntry).map(({ fileName }) => `/${fileName}`)
}

// The first frame waits for no request; the one style sheet only names fonts.
const withInlineStyles = (html: string, bundle: Rolldown.OutputBundle) =>
  html.replace(
    /<link rel="stylesheet"[^>]*href="\/(assets\/[^"]+)">/g,
    (_, name: string) => `<style>${(bundle[name] as Rolldown.OutputAsset).source}</style>`,
  )

// See `loadUnit`: a file that has failed once must come with a reload.
const withoutPreloads = (html: string) =>
  html.replace(
    /<link rel="modulepreload"( crossorigin)? href="([^"]+)">/g,
    '<script type="module"$1 src="$2"></script>',
  )

/** Gives the first frame of `index.html` the tenant's colours, and its head start. */
export function firstFrame(settings: Settings): Plugin {
  let config: ResolvedConfig
  // Read once a run: a tenant's other colours show here after a restart.
  let known: ReturnType<typeof readFacts> | undefined
  const load = async <Module>(path: string) => {
    const file = fileURLToPath(new URL(path, import.meta.url))
    return (await runnerImport<Module>(file, { resolve: { alias: config.resolve.alias } })).module
  }
  const readFacts = async () => {
    const [{ tenant }, { firstFrameFacts }] = await Promise.all([
      load<{ tenant: TenantConfig }>(`../tenants/${settings.QUOREL_TENANT}.ts`),
      load<typeof import('./firstFrameFacts.ts')>('./firstFrameFacts.ts'),
    ])
    return firstFrameFacts(tenant, settings)
  }

  return {
    name: 'first-frame',
    configResolved(resolved) {
      config = resolved
    },
    transformIndexHtml: {
      order: 'post',
      async handler(html, { path, bundle = {} }) {
        if (path !== '/index.html') return
        known ??= readFacts()
        const { colors, landingPatterns, watch, themeAddress, ...facts } = await known
        const given: HeadStart = {
          ...facts,
          identityFiles: filesOf(bundle, 'identityLibrary'),
          pageFiles: [
            ...landingPatterns.map(([pattern, key]): [string, string[]] => [
              pattern,
              filesOf(bundle, `${key}Page`),
            ]),
            ['', [...filesOf(bundle, 'start/pages'), ...filesOf(bundle, 'BaseLayout')]],
          ],
        }
        return {
          html: withoutPreloads(withInlineStyles(html, bundle)),
          tags: [
            // The first drawing waits for the colours. Safari would ask once more for what a link has preloaded.
            {
              tag: 'script',
              children: `window.earlyThemeFile=(${fetchTheme})(${JSON.stringify(themeAddress)})`,
              injectTo: 'head',
            },
            {
              tag: 'style',
              children: `html,#first-frame{background:${colors.background}}#first-frame{color:${colors.spinner}}`,
              injectTo: 'head',
            },
            // One script, behind the first frame: after each the browser paints what it has read so far.
            {
              tag: 'script',
              children: `(${watchFirstLoad})(${JSON.stringify(watch)});(${headStart})(${JSON.stringify(given)},${usableToken},${isSafari})`,
              injectTo: 'body',
            },
          ],
        }
      },
    },
  }
}
