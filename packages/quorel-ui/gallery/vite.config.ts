import { fileURLToPath } from 'node:url'
import react from '@vitejs/plugin-react'
import { defineConfig } from 'vite'

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))

export default defineConfig({
  root: folder('.'),
  cacheDir: folder('../../../node_modules/.vite-gallery'),
  plugins: [react()],
  resolve: {
    alias: [{ find: /^quorel-ui$/, replacement: folder('../index.ts') }],
    dedupe: ['react', 'react-dom', '@emotion/react'],
  },
})
