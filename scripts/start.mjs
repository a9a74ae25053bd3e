import { generate } from './generate.mjs'

generate()
process.argv.splice(2, 0, '--config', 'packages/quorel-app/vite.config.ts')
// In this process, so that nothing is left behind when it is stopped.
await import('../node_modules/vite/bin/vite.js')
