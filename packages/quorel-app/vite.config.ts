import { execSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { parseEnv } from 'node:util'
import react from '@vitejs/plugin-react'
import { defaultClientConditions, defineConfig } from 'vite'
import { localServices } from '../local-services/plugin.ts'
import { texts } from './i18n/textsPlugin.ts'
import { chunkGroups, compileHints } from './release/chunkGroups.ts'
import { firstFrame } from './release/firstFramePlugin.ts'
import { pdfFiles } from './release/pdfFilesPlugin.ts'
import { release } from './release/plugin.ts'
import { pickSettings, toDefinitions } from './release/settings.ts'
import { unitLoader } from './release/unitLoaderPlugin.ts'

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))

function readCommit() {
  try {
    return execSync('git rev-parse HEAD', { cwd: folder('.'), encoding: 'utf8', stdio: 'pipe' }).trim()
  } catch {
    return ''
  }
}

export default defineConfig(({ command }) => {
  const given = process.env
  const defaults =
    command === 'serve' ? parseEnv(readFileSync(folder('local.env'), 'utf8')) : { QUOREL_TENANT: 'varno' }
  for (const [name, value] of Object.entries(defaults)) given[name] ??= value
  given.QUOREL_BUILD_ID ||= readCommit() || Date.now().toString(16)
  const settings = pickSettings(given)

  return {
    root: folder('.'),
    cacheDir: folder('../../node_modules/.vite'),
    envPrefix: [],
    define: toDefinitions(settings),
    plugins: [
      react(),
      texts(settings.QUOREL_TENANT!),
      localServices(),
      compileHints(),
      unitLoader(),
      firstFrame(settings),
      pdfFiles(),
      release(settings),
    ],
    resolve: {
      alias: [
        { find: '#/tenants/selected', replacement: folder(`./tenants/${settings.QUOREL_TENANT}.ts`) },
        { find: /^#\//, replacement: folder('./') },
        { find: /^quorel-ui$/, replacement: folder('../quorel-ui/index.ts') },
        { find: /^quorel-ui\//, replacement: folder('../quorel-ui/') },
        // The usual entry makes a styled component for every tag of HTML as it loads.
        { find: /^@emotion\/styled$/, replacement: '@emotion/styled/base' },
        // Both build a theme as they load, which nothing on screen uses.
        { find: /^\.(\/|\.\/styles\/)defaultTheme\.mjs$/, replacement: folder('./shell/theme/kitTheme.ts') },
        // Themes of CSS variables, which the application doesn't have.
        { find: /^\.\/createThemeWithVars\.mjs$/, replacement: './createThemeNoVars.mjs' },
        { find: /^@mui\/material\/Box$/, replacement: '@mui/system/Box' },
        // The data client's check of documents: ours were checked when they were generated.
        { find: /^\.\/checkDocument\.js$/, replacement: folder('./api/checkDocument.ts') },
        { find: /^\.\/graphql\/print\.js$/, replacement: folder('./api/printDocument.ts') },
      ],
      // Without it the observables' library comes in its longer form for ES5.
      conditions: command === 'build' ? ['es2015', ...defaultClientConditions] : undefined,
      dedupe: ['react', 'react-dom', 'graphql', '@emotion/react'],
    },
    // Every screen's libraries are prepared at start: found one by one, each would reload the page.
    optimizeDeps: {
      entries: ['index.html', '{shell,components,features,console}/**/*.{ts,tsx}', '!**/*.test.*'],
    },
    build: {
      // The video service's library is one file of this size, which only live screens fetch.
      chunkSizeWarningLimit: 1600,
      rolldownOptions: {
        // Nothing calls them, but as CommonJS they would come with the styles' library all the same.
        treeshake: { moduleSideEffects: [{ test: /hoist-non-react-statics|react-is/, sideEffects: false }] },
        output: {
          hashCharacters: 'hex',
          chunkFileNames: 'assets/[name].[hash].js',
          entryFileNames: 'assets/[name].[hash].js',
          codeSplitting: { groups: chunkGroups },
        },
      },
    },
  }
})
