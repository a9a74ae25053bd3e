import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

const loader = fileURLToPath(new URL('../shell/navigation/loadUnit.ts', import.meta.url))

/** The build tool wraps each `import()` into a function of its own. Ours stands in its place. */
export const unitLoader = (): Plugin => ({
  name: 'unit-loader',
  apply: 'build',
  enforce: 'pre',
  config: () => ({
    build: {
      modulePreload: {
        polyfill: false,
        // A unit of a single file comes without a list.
        resolveDependencies: (file, names) => (names.length ? names : [file]),
      },
    },
  }),
  load: {
    filter: { id: /vite\/preload-helper\.js$/ },
    handler: () => `
      import { loadUnit } from ${JSON.stringify(loader)}
      export const __vitePreload = loadUnit
      export const __vitePreloadThunk = async (load, names) => (await loadUnit(load, names))?.()`,
  },
})
