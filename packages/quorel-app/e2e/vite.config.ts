import { fileURLToPath } from 'node:url'
import { defineConfig, mergeConfig, type Plugin } from 'vite'
import application from '../vite.config.ts'

/** Puts one file of this folder in the place of every page. The release has no trace of it. */
const testPage = (file: string): Plugin => ({
  name: 'test-page',
  enforce: 'pre',
  transform: (code, id) =>
    /\/shell\/start\/(pages|landingPages)\.ts$/.test(id)
      ? code.replace(/import\('[^']*'\)/g, `import('${fileURLToPath(new URL(file, import.meta.url))}')`)
      : null,
})

const { TEST_PAGE } = process.env

export default defineConfig((environment) =>
  mergeConfig(application(environment), {
    plugins: TEST_PAGE ? [testPage(TEST_PAGE)] : [],
    build: { reportCompressedSize: false },
  }),
)
