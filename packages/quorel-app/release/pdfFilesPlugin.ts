import { readdirSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, extname, join } from 'node:path'
import type { Plugin } from 'vite'

const require = createRequire(import.meta.url)
const root = dirname(require.resolve('pdfjs-dist/package.json'))
const folder = `assets/pdf/${require('pdfjs-dist/package.json').version}`

const types: Record<string, string> = { '.js': 'text/javascript', '.wasm': 'application/wasm' }

/** What the PDF renderer fetches while it runs is served by the application's own host. */
export function pdfFiles(): Plugin {
  // Not every host knows that ".mjs" is a script.
  const sources = new Map([[`${folder}/worker.js`, join(root, 'legacy/build/pdf.worker.min.mjs')]])
  for (const part of ['cmaps', 'standard_fonts', 'wasm', 'iccs'])
    for (const name of readdirSync(join(root, part)))
      sources.set(`${folder}/${part}/${name}`, join(root, part, name))

  return {
    name: 'pdf-files',
    configureServer({ middlewares }) {
      middlewares.use(({ url = '' }, response, next) => {
        const name = url.slice(1).replace(/\?.*/, '')
        const source = sources.get(name)
        if (!source) return next()
        response.writeHead(200, { 'content-type': types[extname(name)] ?? 'application/octet-stream' })
        response.end(readFileSync(source))
      })
    },
    generateBundle() {
      for (const [fileName, source] of sources)
        this.emitFile({ type: 'asset', fileName, source: readFileSync(source) })
    },
  }
}
