import DOMPurify from 'dompurify'
import { isHttpUrl } from '#/shell/navigation/links'

const allowed = {
  ALLOWED_TAGS: ['form', 'input', 'button'],
  ALLOWED_ATTR: ['type', 'value', 'action', 'method', 'name'],
  RETURN_DOM: true as const,
}

const lacks = (element: Element, ...names: string[]) => !names.some((name) => element.hasAttribute(name))
const typeOf = (element: Element) => element.getAttribute('type') ?? ''
const isText = (node?: ChildNode) => node?.nodeType === Node.TEXT_NODE

const isValidForm = (form: Element) =>
  lacks(form, 'type', 'value', 'name') &&
  isHttpUrl(form.getAttribute('action') ?? '') &&
  form.childNodes.length > 0 &&
  [...form.childNodes].every((node) => isText(node) || ['INPUT', 'BUTTON'].includes(node.nodeName)) &&
  [...form.children].filter(({ nodeName }) => nodeName === 'BUTTON').length <= 1

const isValidInput = (input: Element) =>
  ['hidden', 'submit'].includes(typeOf(input)) &&
  input.hasAttribute('value') &&
  lacks(input, 'action') &&
  !input.childNodes.length

const isValidButton = (button: Element) =>
  typeOf(button) === 'submit' &&
  lacks(button, 'value', 'action') &&
  button.childNodes.length === 1 &&
  isText(button.childNodes[0])

const rules: Record<string, (element: Element) => boolean> = {
  FORM: isValidForm,
  INPUT: isValidInput,
  BUTTON: isValidButton,
}

/** Whether there is nothing but forms of the one shape that artists may use. */
export const holdsOnlyForms = (body: Element) =>
  [...body.childNodes].every(({ nodeName }) => nodeName === 'FORM') &&
  [...body.querySelectorAll('*')].every((element) => rules[element.nodeName]?.(element))

/** The forms in a piece of a post, or null when anything else is in it. */
export function readEmbeddedForms(markup: string): Element[] | null {
  const body = DOMPurify.sanitize(markup, allowed)!
  // The sanitiser lists its own body too.
  const isClean = DOMPurify.removed.every((entry) => 'element' in entry && entry.element.nodeName === 'BODY')
  return isClean && holdsOnlyForms(body) ? [...body.children] : null
}
