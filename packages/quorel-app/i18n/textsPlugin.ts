import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { HtmlTagDescriptor, Plugin } from 'vite'
import type { Texts } from './lookup.ts'
import { similarFirst } from './similarFirst.ts'
import { withTenantTexts } from './tenantTexts.ts'

const prefix = 'virtual:texts/'
const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))
const read = (path: string) => JSON.parse(readFileSync(folder(path), 'utf8'))
const namespacesOf = (language: string) => readdirSync(folder(language)).map((file) => file.slice(0, -5))
const isOfConsole = (namespace: string) => namespace.startsWith('console')

const modules: Record<string, { language: string; holds: (namespace: string) => boolean }> = {
  ja: { language: 'ja', holds: (namespace) => !isOfConsole(namespace) },
  en: { language: 'en', holds: () => true },
  console: { language: 'ja', holds: isOfConsole },
}

const consoleNamespace = new RegExp(`['"\`](?:${namespacesOf('ja').filter(isOfConsole).join('|')})['"\`:]`)

/**
 * Each language is one module, `virtual:texts/ja` and `virtual:texts/en`: one request, one file of the build.
 * The Japanese texts of the artists' console stand apart, and come with the first code that names one of them.
 */
export function texts(tenant: string): Plugin {
  return {
    name: 'texts',
    resolveId: (id) => (id.startsWith(prefix) ? `\0${id}` : undefined),
    load(id) {
      const wanted = id.startsWith(`\0${prefix}`) && modules[id.slice(prefix.length + 1)]
      if (!wanted) return
      const { language, holds } = wanted
      const all: Texts = Object.fromEntries(
        namespacesOf(language).map((namespace) => [namespace, read(`${language}/${namespace}.json`)]),
      )
      const own = withTenantTexts(all, read(`../tenants/texts/${tenant}.json`)[language])
      const held = Object.fromEntries(Object.entries(own).filter(([namespace]) => holds(namespace)))
      const parsed = `JSON.parse(${JSON.stringify(JSON.stringify(similarFirst(held)))})`
      const code =
        wanted === modules.console
          ? `import { addTexts } from '#/i18n/translations.ts'\naddTexts(${parsed})`
          : `export default ${parsed}`
      return { code, moduleType: 'js' }
    },
    transform(code, id) {
      if (!/\.tsx?$/.test(id) || id.includes('.generated.') || !consoleNamespace.test(code)) return
      return { code: `${code}\nimport '${prefix}console'`, map: null }
    },
    // Whoever shows a preview of a shared link reads the page without running it.
    transformIndexHtml() {
      const { metaTitle, metaDescription } = read(`../tenants/texts/${tenant}.json`).ja
      const tags: HtmlTagDescriptor[] = [
        { tag: 'title', children: metaTitle },
        { tag: 'meta', attrs: { name: 'description', content: metaDescription } },
        { tag: 'meta', attrs: { property: 'og:title', content: metaTitle } },
        { tag: 'meta', attrs: { property: 'og:description', content: metaDescription } },
      ]
      return tags.map((tag) => ({ ...tag, injectTo: 'head' }))
    },
    hotUpdate({ file }) {
      if (!/\/(i18n\/(ja|en)|tenants\/texts)\/[^/]+\.json$/.test(file)) return
      return Object.keys(modules).flatMap(
        (name) => this.environment.moduleGraph.getModuleById(`\0${prefix}${name}`) ?? [],
      )
    },
  }
}
