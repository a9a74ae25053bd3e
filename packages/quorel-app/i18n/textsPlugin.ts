import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { HtmlTagDescriptor, Plugin } from 'vite'
import type { Texts } from './lookup.ts'
import { namedNamespaces } from './namedNamespaces.ts'
import { withTenantTexts } from './tenantTexts.ts'

const prefix = 'virtual:texts/'
const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))
const read = (path: string) => JSON.parse(readFileSync(folder(path), 'utf8'))

const app = folder('../')
const listNamespaces = (language: string) => readdirSync(folder(language)).map((file) => file.slice(0, -5))

/**
 * A whole language is one module, such as `virtual:texts/en`. Japanese comes in namespaces, such as
 * `virtual:texts/ja/login`, which the modules that name them import by themselves.
 */
export function texts(tenant: string): Plugin {
  let namespaces = new Set(listNamespaces('ja'))

  const readTexts = (language: string, names: string[]): Texts =>
    withTenantTexts(
      Object.fromEntries(names.map((name) => [name, read(`${language}/${name}.json`)])),
      read(`../tenants/texts/${tenant}.json`)[language],
    )

  return {
    name: 'texts',
    transform(code, id) {
      if (!id.startsWith(app) || id.includes('/node_modules/')) return
      const named = namedNamespaces(id.slice(app.length), code, namespaces)
      if (!named.length) return
      const imports = named.map((name) => `\nimport '${prefix}ja/${name}'`).join('')
      // A module whose constants are all inlined would be dropped, and its texts with it.
      return { code: code + imports, map: null, moduleSideEffects: true }
    },
    resolveId: (id) => (id.startsWith(prefix) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${prefix}`)) return
      const [language = '', namespace] = id.slice(prefix.length + 1).split('/')
      if (namespace) {
        const json = JSON.stringify(readTexts(language, [namespace])[namespace])
        const code = `import { japanese } from '#/i18n/japanese'\njapanese[${JSON.stringify(namespace)}] = ${json}`
        return { code, moduleType: 'js', moduleSideEffects: true }
      }
      const json = JSON.stringify(readTexts(language, listNamespaces(language)))
      return { code: `export default JSON.parse(${JSON.stringify(json)})`, moduleType: 'js' }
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
    hotUpdate({ file, type }) {
      const [, place, name] = /\/(?:i18n\/(ja|en)|tenants\/texts)\/([^/]+)\.json$/.exec(file) ?? []
      if (!name) return
      const { moduleGraph, hot } = this.environment
      if (place && type === 'update') {
        const module = moduleGraph.getModuleById(`\0${prefix}${place === 'ja' ? `ja/${name}` : place}`)
        return module ? [module] : []
      }
      // Any module may name a new namespace, and a tenant's texts go into many.
      namespaces = new Set(listNamespaces('ja'))
      moduleGraph.invalidateAll()
      hot.send({ type: 'full-reload' })
      return []
    },
  }
}
