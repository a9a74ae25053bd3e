import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { HtmlTagDescriptor, Plugin } from 'vite'
import type { Texts } from './lookup.ts'
import { similarFirst } from './similarFirst.ts'
import { withTenantTexts } from './tenantTexts.ts'

const prefix = 'virtual:texts/'
const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))
const read = (path: string) => JSON.parse(readFileSync(folder(path), 'utf8'))

// Each language is one module, `virtual:texts/ja` and `virtual:texts/en`: one request, one file of the build.
export function texts(tenant: string): Plugin {
  return {
    name: 'texts',
    resolveId: (id) => (id.startsWith(prefix) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${prefix}`)) return
      const language = id.slice(prefix.length + 1)
      const files = readdirSync(folder(language))
      const texts: Texts = Object.fromEntries(
        files.map((file) => [file.slice(0, -5), read(`${language}/${file}`)]),
      )
      const json = JSON.stringify(
        similarFirst(withTenantTexts(texts, read(`../tenants/texts/${tenant}.json`)[language])),
      )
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
    hotUpdate({ file }) {
      if (!/\/(i18n\/(ja|en)|tenants\/texts)\/[^/]+\.json$/.test(file)) return
      return ['ja', 'en'].flatMap(
        (language) => this.environment.moduleGraph.getModuleById(`\0${prefix}${language}`) ?? [],
      )
    },
  }
}
