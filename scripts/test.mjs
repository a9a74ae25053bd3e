import { generate } from './generate.mjs'
import { run, tool } from './run.mjs'

generate()
const steps = [
  ['format and lint', () => tool('biome', 'check')],
  ['types', () => tool('tsc', '--noEmit')],
  ['imports', () => run(process.execPath, ['scripts/cycles.mjs'])],
  ['unit tests', () => tool('vitest', 'run', '--project', 'unit')],
  ['release build', () => run(process.execPath, ['scripts/build.mjs'])],
  ['journeys', () => tool('vitest', 'run', '--project', 'e2e')],
]
let failed = 0
for (const [name, step] of steps) {
  const start = Date.now()
  const status = step()
  console.log(`${status ? 'FAILED' : 'ok'}: ${name} (${((Date.now() - start) / 1000).toFixed(1)} s)`)
  if (status) failed++
}
console.log(`${steps.length - failed} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)
