import { basename } from 'node:path'
import { fileURLToPath } from 'node:url'
import { defineConfig, mergeConfig, type Plugin } from 'vite'
import application from '../vite.config.ts'

/** Puts one file of this folder in the place of every page but the `kept` ones. */
const testPage = (file: string, kept: string[]): Plugin => ({
  name: 'test-page',
  enforce: 'pre',
  transform: (code, id) =>
    /\/shell\/start\/(pages|landingPages)\.ts$/.test(id)
      ? code.replace(/import\('([^']*)'\)/g, (line, page: string) =>
          kept.includes(basename(page)) ? line : `import('${fileURLToPath(new URL(file, import.meta.url))}')`,
        )
      : null,
})

const { TEST_PAGE, KEPT_PAGES = '' } = process.env

export default defineConfig((environment) =>
  mergeConfig(application(environment), {
    plugins: TEST_PAGE ? [testPage(TEST_PAGE, KEPT_PAGES.split(','))] : [],
    build: { reportCompressedSize: false },
  }),
)
