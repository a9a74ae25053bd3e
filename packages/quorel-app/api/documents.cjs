// Writes documents as short texts. Each fragment's text stands once in the whole application, beside its .graphql
// file; an operation imports exactly those that it needs.
const { readdirSync, readFileSync } = require('node:fs')
const { join } = require('node:path')
const { Kind, parse, print, stripIgnoredCharacters, visit } = require('graphql')

const app = join(__dirname, '..')
const files = readdirSync(app, { recursive: true }).filter((path) =>
  /^(api|shell|components|features|console)\b.*\.graphql$/.test(path),
)

const typeName = { kind: Kind.FIELD, name: { kind: Kind.NAME, value: '__typename' } }
const isForClient = ({ directives }) => directives?.some(({ name }) => name.value === 'client')

/**
 * A definition as the data client needs it: every object tells its type, and what the cache alone computes stands
 * between < and >.
 */
function toText(definition) {
  const forClient = []
  const marked = visit(definition, {
    SelectionSet: {
      leave(set, _key, parent) {
        const isRoot = parent.kind === Kind.OPERATION_DEFINITION
        if (isRoot || set.selections.some(({ name }) => name?.value === '__typename')) return
        return { ...set, selections: [...set.selections, typeName] }
      },
    },
    Field: {
      leave(field, _key, _parent, _path, ancestors) {
        if (!isForClient(field) || ancestors.some(isForClient)) return
        const value = `client_${forClient.push(stripIgnoredCharacters(print(field))) - 1}`
        return { kind: Kind.FIELD, name: { kind: Kind.NAME, value } }
      },
    },
  })
  return stripIgnoredCharacters(print(marked)).replace(
    / ?\bclient_(\d+)\b ?/g,
    (_, index) => `<${forClient[index]}>`,
  )
}

const fragments = new Map()
for (const path of files) {
  for (const node of parse(readFileSync(join(app, path), 'utf8')).definitions) {
    if (node.kind !== Kind.FRAGMENT_DEFINITION) continue
    const module = path.replace(/\.graphql$/, '.texts.generated.ts')
    fragments.set(node.name.value, { module, text: toText(node) })
  }
}

/** Every fragment that a text needs, directly or through others, once each and in the order of first need. */
function needs(text, found = new Set()) {
  for (const [, name] of text.matchAll(/\.\.\.(?!on\b)(\w+)/g)) {
    if (found.has(name)) continue
    found.add(name)
    needs(fragments.get(name).text, found)
  }
  return found
}

const documentPattern = /^export const (\w+) = (\{.*\}) as unknown as (DocumentNode<.*>);$/gm

exports.textModules = [...new Set([...fragments.values()].map(({ module }) => module))]

exports.plugin = async (schema, documents, config, info) => {
  if (config.textsOf) {
    return [...fragments]
      .filter(([, { module }]) => module === config.textsOf)
      .map(([name, { text }]) => `export const ${name} = ${JSON.stringify(text)}`)
      .join('\n')
  }
  const typedDocuments = await import('@graphql-codegen/typed-document-node')
  const { content, prepend } = await typedDocuments.plugin(schema, documents, config, info)
  const imported = new Map()
  const texts = content.replace(documentPattern, (_, name, value, type) => {
    const [node] = JSON.parse(value).definitions
    const isFragment = node.kind === Kind.FRAGMENT_DEFINITION
    const own = isFragment ? `...${node.name.value}` : toText(node)
    const parts = [...needs(own)].map((fragment) => {
      const { module } = fragments.get(fragment)
      imported.set(module, (imported.get(module) ?? new Set()).add(fragment))
      return `${fragment}Text`
    })
    const list = isFragment ? parts : [JSON.stringify(own), ...parts]
    return `export const ${name} = /* #__PURE__ */ readDocument<${type}>([${list.join(', ')}]);`
  })
  const imports = [...imported].map(([module, names]) => {
    const list = [...names].map((name) => `${name} as ${name}Text`)
    return `import { ${list.join(', ')} } from '#/${module}'`
  })
  return {
    content: texts,
    prepend: [...prepend, "import { readDocument } from '#/api/readDocument'", ...imports],
  }
}
