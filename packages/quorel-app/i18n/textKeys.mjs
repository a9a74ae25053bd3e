// Writes the key paths of every namespace as types, so that a misspelt key doesn't compile.
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'

const readJson = (file) => JSON.parse(readFileSync(file, 'utf8'))

const keyPaths = (texts, prefix = '') =>
  Object.entries(texts).flatMap(([key, value]) =>
    typeof value === 'string'
      ? [prefix + key, prefix + key.replace(/_(one|other)$/, '')]
      : keyPaths(value, `${prefix}${key}.`),
  )

export function generateTextKeys() {
  // A key that English alone holds would show itself in Japanese, one that it lacks would be Japanese in English.
  const read = (language, file) => {
    const path = new URL(`${language}/${file}`, import.meta.url)
    return new Set(existsSync(path) ? keyPaths(readJson(path)) : [])
  }
  const namespaces = Object.fromEntries(
    readdirSync(new URL('ja/', import.meta.url)).map((file) => {
      const english = read('en', file)
      return [file.slice(0, -5), new Set([...read('ja', file)].filter((key) => english.has(key)))]
    }),
  )
  const tenants = new URL('../tenants/texts/', import.meta.url)
  for (const file of readdirSync(tenants))
    for (const key of keyPaths(readJson(new URL(file, tenants)).ja)) namespaces.common.add(key)
  const members = Object.entries(namespaces).map(
    ([name, keys]) => `  ${name}: ${[...keys].map((key) => JSON.stringify(key)).join(' | ') || 'never'}\n`,
  )
  const target = new URL('textKeys.generated.ts', import.meta.url)
  const source = `export interface TextKeys {\n${members.join('')}}\n`
  if (!existsSync(target) || readFileSync(target, 'utf8') !== source) writeFileSync(target, source)
}
