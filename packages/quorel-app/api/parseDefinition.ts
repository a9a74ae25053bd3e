import { addTypenameToDocument } from '@apollo/client/utilities'
import type {
  ArgumentNode,
  DefinitionNode,
  DirectiveNode,
  DocumentNode,
  FieldNode,
  SelectionSetNode,
  TypeNode,
  ValueNode,
} from 'graphql'

const tokenPattern = /\.\.\.|[{}()[\]:$!=@]|"(?:[^"\\]|\\.)*"|-?\d[\d.eE+-]*|\w+/g

const constants: Record<string, ValueNode> = {
  true: { kind: 'BooleanValue', value: true } as ValueNode,
  false: { kind: 'BooleanValue', value: false } as ValueNode,
  null: { kind: 'NullValue' } as ValueNode,
}

// By this very node the client tells that no screen asks for the type: a computed object may lack it.
const empty = { kind: 'Field', selectionSet: { kind: 'SelectionSet', selections: [] } }
const withTypeName = addTypenameToDocument(empty as unknown as DocumentNode) as unknown as FieldNode
const typeName = withTypeName.selectionSet?.selections[0]

/**
 * Reads one operation or fragment. The texts were checked when they were generated, so this knows no errors and is
 * a tenth of the general parser, which every visitor would have to load.
 */
export function parseDefinition(text: string) {
  const tokens = text.match(tokenPattern) ?? []
  let position = 0
  const take = () => tokens[position++] ?? ''
  const eat = (token: string) => tokens[position] === token && ++position > 0

  const name = () => ({ kind: 'Name', value: take() })
  const variable = () => ({ kind: 'Variable', name: name() })
  const namedType = () => ({ kind: 'NamedType', name: name() })

  function until<T>(end: string, read: () => T) {
    const list: T[] = []
    while (!eat(end)) list.push(read())
    return list
  }

  const pair = (kind: string) => {
    const key = name()
    eat(':')
    return { kind, name: key, value: value() }
  }

  function value(): ValueNode {
    const token = take()
    if (token === '$') return variable() as ValueNode
    if (token === '[') return { kind: 'ListValue', values: until(']', value) } as ValueNode
    if (token === '{')
      return { kind: 'ObjectValue', fields: until('}', () => pair('ObjectField')) } as ValueNode
    if (token[0] === '"') return { kind: 'StringValue', value: JSON.parse(token), block: false } as ValueNode
    if (/^[-\d]/.test(token)) {
      return { kind: /[.eE]/.test(token) ? 'FloatValue' : 'IntValue', value: token } as ValueNode
    }
    return constants[token] ?? ({ kind: 'EnumValue', value: token } as ValueNode)
  }

  // What is empty is left out: the client walks through each document a dozen times, and into every list.
  const args = () => (eat('(') ? (until(')', () => pair('Argument')) as ArgumentNode[]) : undefined)

  function directives() {
    const list: DirectiveNode[] = []
    while (eat('@')) list.push({ kind: 'Directive', name: name(), arguments: args() } as DirectiveNode)
    return list.length ? list : undefined
  }

  function type(): TypeNode {
    let inner = namedTypeOrList()
    if (eat('!')) inner = { kind: 'NonNullType', type: inner } as TypeNode
    return inner
  }

  function namedTypeOrList() {
    if (!eat('[')) return namedType() as TypeNode
    const inner = type()
    eat(']')
    return { kind: 'ListType', type: inner } as TypeNode
  }

  function selection(): unknown {
    if (eat('__typename')) return typeName
    if (!eat('...')) {
      const first = name()
      const alias = eat(':') ? first : undefined
      return {
        kind: 'Field',
        alias,
        name: alias ? name() : first,
        arguments: args(),
        directives: directives(),
        selectionSet: tokens[position] === '{' ? selectionSet() : undefined,
      }
    }
    const isInline = ['on', '@', '{'].includes(tokens[position] ?? '')
    if (!isInline) return { kind: 'FragmentSpread', name: name(), directives: directives() }
    return {
      kind: 'InlineFragment',
      typeCondition: eat('on') ? namedType() : undefined,
      directives: directives(),
      selectionSet: selectionSet(),
    }
  }

  function selectionSet() {
    eat('{')
    return { kind: 'SelectionSet', selections: until('}', selection) } as SelectionSetNode
  }

  function variableDefinition() {
    eat('$')
    const declared = variable()
    eat(':')
    return {
      kind: 'VariableDefinition',
      variable: declared,
      type: type(),
      defaultValue: eat('=') ? value() : undefined,
      directives: directives(),
    }
  }

  if (eat('fragment')) {
    const fragmentName = name()
    eat('on')
    return {
      kind: 'FragmentDefinition',
      name: fragmentName,
      typeCondition: namedType(),
      directives: directives(),
      selectionSet: selectionSet(),
    } as DefinitionNode
  }
  return {
    kind: 'OperationDefinition',
    operation: take(),
    name: name(),
    variableDefinitions: eat('(') ? until(')', variableDefinition) : [],
    directives: directives(),
    selectionSet: selectionSet(),
  } as DefinitionNode
}
