import type { ASTNode, DocumentNode } from 'graphql'
import { isGenerated, toServiceText } from './documentTexts'

type Write = (node?: ASTNode) => string

const list = (nodes: readonly ASTNode[] | undefined, open: string, close: string) =>
  nodes?.length ? `${open}${nodes.map(write).join(' ')}${close}` : ''

/** Any other document, node by node. The general printer would take the first load 2 kB. */
const write: Write = (node) => {
  switch (node?.kind) {
    case 'Document':
      return list(node.definitions, '', '')
    case 'OperationDefinition':
      return `${node.operation} ${write(node.name)}${list(node.variableDefinitions, '(', ')')}${writeRest(node)}`
    case 'FragmentDefinition':
      return `fragment ${write(node.name)} on ${write(node.typeCondition)}${writeRest(node)}`
    case 'VariableDefinition': {
      const start = node.defaultValue ? `=${write(node.defaultValue)}` : ''
      return `${write(node.variable)}:${write(node.type)}${start}${writeRest(node)}`
    }
    case 'SelectionSet':
      return list(node.selections, '{', '}')
    case 'Field':
      return `${node.alias ? `${write(node.alias)}:` : ''}${write(node.name)}${list(node.arguments, '(', ')')}${writeRest(node)}`
    case 'FragmentSpread':
      return `...${write(node.name)}${writeRest(node)}`
    case 'InlineFragment':
      return `...${node.typeCondition ? `on ${write(node.typeCondition)}` : ''}${writeRest(node)}`
    case 'Directive':
      return `@${write(node.name)}${list(node.arguments, '(', ')')}`
    case 'Argument':
    case 'ObjectField':
      return `${write(node.name)}:${write(node.value)}`
    case 'Variable':
      return `$${write(node.name)}`
    case 'NamedType':
      return write(node.name)
    case 'ListType':
      return `[${write(node.type)}]`
    case 'NonNullType':
      return `${write(node.type)}!`
    case 'ListValue':
      return `[${node.values.map(write).join(' ')}]`
    case 'ObjectValue':
      return `{${node.fields.map(write).join(' ')}}`
    case 'NullValue':
      return 'null'
    case 'StringValue':
      return JSON.stringify(node.value)
    default:
      return node && 'value' in node ? String(node.value) : ''
  }
}

const writeRest = (node: { directives?: readonly ASTNode[]; selectionSet?: ASTNode }) =>
  list(node.directives, '', '') + write(node.selectionSet)

/** In place of the data client's printer: our documents are texts already. */
export const print = Object.assign(
  (document: DocumentNode) => (isGenerated(document) ? toServiceText(document) : write(document)),
  { reset() {} },
)
