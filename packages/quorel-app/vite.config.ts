import { fileURLToPath } from 'node:url'
import react from '@vitejs/plugin-react'
import { defineConfig } from 'vite'
import { localServices } from '../local-services/plugin.ts'
import { texts } from './i18n/textsPlugin.ts'

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))

export default defineConfig({
  root: folder('.'),
  cacheDir: folder('../../node_modules/.vite'),
  plugins: [react(), texts(), localServices()],
  resolve: {
    alias: [
      { find: /^#\//, replacement: folder('./') },
      { find: /^quorel-ui$/, replacement: folder('../quorel-ui/index.ts') },
      { find: /^quorel-ui\//, replacement: folder('../quorel-ui/') },
    ],
    dedupe: ['react', 'react-dom', 'graphql', '@emotion/react'],
  },
  build: {
    rolldownOptions: {
      output: {
        hashCharacters: 'hex',
        chunkFileNames: 'assets/[name].[hash].js',
        entryFileNames: 'assets/[name].[hash].js',
      },
    },
  },
})
