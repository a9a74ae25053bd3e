import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'
import type { Texts } from './lookup.ts'
import { withTenantTexts } from './tenantTexts.ts'

const prefix = 'virtual:texts/'
const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))

// Each language is one module, `virtual:texts/ja` and `virtual:texts/en`: one request, one file of the build.
export function texts(tenant: string): Plugin {
  return {
    name: 'texts',
    config: () => ({
      build: {
        rolldownOptions: {
          output: { codeSplitting: { groups: [{ name: 'texts-ja', test: /virtual:texts\/ja/ }] } },
        },
      },
    }),
    resolveId: (id) => (id.startsWith(prefix) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${prefix}`)) return
      const language = id.slice(prefix.length + 1)
      const read = (file: string) => {
        this.addWatchFile(file)
        return JSON.parse(readFileSync(file, 'utf8'))
      }
      const files = readdirSync(folder(language))
      const texts: Texts = Object.fromEntries(
        files.map((file) => [file.slice(0, -5), read(folder(`${language}/${file}`))]),
      )
      const json = JSON.stringify(
        withTenantTexts(texts, read(folder(`../tenants/texts/${tenant}.json`))[language]),
      )
      return { code: `export default JSON.parse(${JSON.stringify(json)})`, moduleType: 'js' }
    },
  }
}
