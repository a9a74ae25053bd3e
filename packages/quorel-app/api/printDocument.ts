import type { DocumentNode, OperationDefinitionNode } from 'graphql'
import { isGenerated, toServiceText } from './documentTexts'

/** In place of the general printer: our documents are texts already, and a link's has its text in one piece. */
export const print = Object.assign(
  (document: DocumentNode) => {
    if (isGenerated(document)) return toServiceText(document)
    const { operation, name, selectionSet } = document.definitions[0] as OperationDefinitionNode
    return `${operation} ${name?.value}${(selectionSet as unknown as { value: string }).value}`
  },
  { reset() {} },
)
