import type Joi from 'joi'
import { get, set } from 'react-hook-form'
import { i18n, toLocaleCode, translator } from '../translations'
import { type FormRules, formRules } from './formRules'
import { validationMessagesEn } from './validationMessagesEn'
import { validationMessagesJa } from './validationMessagesJa'

/** The rules of a form's fields, by name. */
export type SchemaBuilder = (joi: FormRules) => Record<string, Joi.Schema>

export interface Failure {
  path: (string | number)[]
  type: string
  message: string
}

const texts = { 'en-US': validationMessagesEn, 'ja-JP': validationMessagesJa }
const templates: Partial<Record<keyof typeof texts, Joi.LanguageMessages>> = {}

// Reading the texts takes far longer than checking a form, so each language is read once.
function currentMessages() {
  const locale = toLocaleCode(i18n.language)
  templates[locale] ??= Object.fromEntries(
    Object.entries(texts[locale]).map(([type, text]) => [
      type,
      formRules.expression(text) as unknown as string,
    ]),
  )
  return templates[locale]
}

type Rules = ReturnType<SchemaBuilder>

// What no rule names itself is called like its label, or else like the title of its field.
function withLabels(rules: Rules, form: string, group = ''): Rules {
  const t = translator(i18n.language, 'label')
  const label = (name: string, rule: Joi.Schema) => {
    const path = group + name
    const inner: { key: string; schema: Joi.Schema }[] = (rule.type === 'object' && rule.$_terms.keys) || []
    const whole = inner.length
      ? (rule as Joi.ObjectSchema).keys(
          withLabels(Object.fromEntries(inner.map(({ key, schema }) => [key, schema])), form, `${path}.`),
        )
      : rule
    return whole.$_getFlag('label')
      ? whole
      : whole.label(t([`${form}.${path}`, `${form}:${path}Title`] as string[], path) || path)
  }
  return Object.fromEntries(Object.entries(rules).map(([name, rule]) => [name, label(name, rule)]))
}

export function validate(schema: SchemaBuilder, values: object, labels?: string) {
  const rules = schema(formRules)
  const { value, error } = formRules.object(labels ? withLabels(rules, labels) : rules).validate(values, {
    messages: currentMessages(),
    abortEarly: false,
    presence: 'required',
    errors: { wrap: { label: false } },
  })
  return { values: value, failures: (error?.details ?? []) as Failure[] }
}

/** A field shows the first of its failures. */
export function toFieldErrors(failures: Failure[]) {
  const errors = {}
  for (const { path, type, message } of failures.toReversed()) {
    const name = path.join('.')
    // A group may fail together with fields inside it.
    set(errors, name, { ...(get(errors, name) as object), type, message })
  }
  return errors
}
