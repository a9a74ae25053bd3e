import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

const prefix = 'virtual:texts/'

// Each language is one module, `virtual:texts/ja` and `virtual:texts/en`: one request, one file of the build.
export function texts(): Plugin {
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
      const folder = fileURLToPath(new URL(`${id.slice(prefix.length + 1)}/`, import.meta.url))
      const namespaces = readdirSync(folder).map((file) => {
        this.addWatchFile(folder + file)
        return [file.slice(0, -5), JSON.parse(readFileSync(folder + file, 'utf8'))]
      })
      const json = JSON.stringify(Object.fromEntries(namespaces))
      return { code: `export default JSON.parse(${JSON.stringify(json)})`, moduleType: 'js' }
    },
  }
}
