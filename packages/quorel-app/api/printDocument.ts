import type { DocumentNode } from 'graphql'
import { isGenerated, toServiceText } from './documentTexts'

/**
 * In place of the data client's printer: our documents are texts already. Any other gets its text before it is sent
 * (`writeOut`), and until then has this, by which the client tells two apart.
 */
export const print = Object.assign(
  (document: DocumentNode) => (isGenerated(document) ? toServiceText(document) : JSON.stringify(document)),
  { reset() {} },
)
