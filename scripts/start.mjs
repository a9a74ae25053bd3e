import { generate } from './generate.mjs'
import { tool } from './run.mjs'

generate()
process.exit(tool('vite', '--config', 'packages/quorel-app/vite.config.ts', ...process.argv.slice(2)))
