// Fails on circles of imports and on imports that run upward between the layers.
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { dirname, join, relative } from 'node:path'
import { root } from './run.mjs'

const packages = join(root, 'packages')
const app = join(packages, 'quorel-app')
const sources = readdirSync(packages, { recursive: true })
  .map((path) => join(packages, path))
  .filter((path) => /\.tsx?$/.test(path) && !/node_modules|\/dist\/|\.(test|journey)\.tsx?$/.test(path))

// Type-only imports vanish from the code, so they make no circle. `import()` is how pages are reached.
const statement = /^(?:import|export)\s+(?!type\b)(?:[^'"]*?\bfrom\s+)?['"]([^'"]+)['"]/gm

function locate(from, name) {
  const base = name.startsWith('#/')
    ? join(app, name.slice(2))
    : name === 'quorel-ui'
      ? join(packages, 'quorel-ui/index')
      : name.startsWith('quorel-ui/')
        ? join(packages, name)
        : name.startsWith('.')
          ? join(dirname(from), name)
          : undefined
  if (!base) return undefined
  return ['', '.ts', '.tsx']
    .map((ending) => base + ending)
    .find((path) => existsSync(path) && statSync(path).isFile())
}

const imports = new Map(
  sources.map((file) => [
    file,
    [...readFileSync(file, 'utf8').matchAll(statement)].map(([, name]) => locate(file, name)).filter(Boolean),
  ]),
)

const layers = [
  [/quorel-app\/(main\.tsx|vite\.config\.ts|shell\/start\/|e2e\/|gallery\/|release\/)/, 4],
  [/quorel-app\/(features|console)\//, 3],
  [/quorel-app\/components\//, 2],
  [/quorel-app\//, 1],
  [/quorel-ui\//, 0],
]
const layer = (file) => layers.find(([pattern]) => pattern.test(file))?.[1]
const name = (file) => relative(packages, file)
const faults = []

for (const [file, targets] of imports)
  for (const target of targets)
    if (layer(file) < layer(target)) faults.push(`upward: ${name(file)} imports ${name(target)}`)

const done = new Set()
function visit(file, trail) {
  const start = trail.indexOf(file)
  if (start >= 0) {
    faults.push(`circle: ${[...trail.slice(start), file].map(name).join(' → ')}`)
    return
  }
  if (done.has(file)) return
  for (const target of imports.get(file) ?? []) visit(target, [...trail, file])
  done.add(file)
}
for (const file of sources) visit(file, [])

for (const fault of faults) console.error(fault)
process.exit(faults.length ? 1 : 0)
