import { defineConfig } from 'vitest/config'
import { BaseSequencer, type TestSpecification } from 'vitest/node'

/** Files start by their size. These are short to read and long to run, and would leave one process working alone. */
const isLong = ({ moduleId }: TestSpecification) =>
  /\/(routes|whole|webkit|usedKeys|slowService)\w*\.journey\./.test(moduleId)

class LongFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    return (await super.sort(files)).sort((one, other) => Number(isLong(other)) - Number(isLong(one)))
  }
}

// Node.js 25 and later have a storage of their own, which would hide the page's.
const noStorage = '--no-experimental-webstorage'

export default defineConfig({
  test: {
    maxWorkers: '100%',
    sequence: { sequencer: LongFirst },
    projects: [
      {
        extends: './packages/quorel-app/vite.config.ts',
        test: {
          name: 'unit',
          root: '.',
          include: ['packages/**/*.test.{ts,tsx}'],
          exclude: ['**/node_modules/**', '**/dist/**'],
          environment: 'happy-dom',
          setupFiles: 'vitest.setup.ts',
          execArgv: process.allowedNodeEnvironmentFlags.has(noStorage) ? [noStorage] : [],
          // As for the journeys: a wait ends only what has failed, however busy the machine is.
          expect: { poll: { timeout: 20_000 } },
          testTimeout: 30_000,
          environmentOptions: { happyDOM: { settings: { handleDisabledFileLoadingAsSuccess: true } } },
          // Shared module state is ten times faster: a test cleans up after itself.
          isolate: false,
        },
      },
      {
        extends: './packages/quorel-app/vite.config.ts',
        test: {
          name: 'e2e',
          root: '.',
          include: ['packages/**/*.journey.ts'],
          environment: 'node',
          globalSetup: 'packages/quorel-app/e2e/build.ts',
          setupFiles: 'packages/quorel-app/e2e/freshModules.ts',
          isolate: false,
          // Journeys wait for states; these limits only end one that has failed.
          expect: { poll: { timeout: 60_000 } },
          testTimeout: 240_000,
          hookTimeout: 120_000,
        },
      },
    ],
  },
})
