import Joi from 'joi'
import { translateMessage } from './fieldTexts'
import { toPlainNumber } from './plainNumber'
import { validationPatterns } from './validationPatterns'

// Nobody sees these at the ends of a text. They come along when it is copied.
const blankEnds = /^[\s\u200b\u2060\ufeff]+|[\s\u200b\u2060\ufeff]+$/g
const nothingVisible = /^[\s\p{Cf}\u115f\u1160\u2800\u3164\uffa0]*$/u

const tidy = (text: string) => (nothingVisible.test(text) ? '' : text.replace(blankEnds, ''))

/** The wide blanks with which a text of paragraphs begins are its first one's indent. */
const indent = /^[\s\u200b\u2060\ufeff]*?(\u3000*)(?=[^\s\u200b\u2060\ufeff])/
const tidyParagraphs = (text: string) => (indent.exec(text)?.[1] ?? '') + tidy(text)

/** What people set between the digits of a phone number, also with a Japanese input method. */
const separators = /[().\-\u2010-\u2015\u2212\u30fc]/g

const amount = /^[+-]?\d+(\.\d+)?$/

const base: Joi.Root = Joi.extend(
  (joi) => ({
    type: 'string',
    base: joi.string(),
    prepare: (value, { schema }) =>
      typeof value === 'string' && schema.$_getRule('trim')?.args?.enabled !== false
        ? { value: schema.$_getFlag('paragraphs') ? tidyParagraphs(value) : tidy(value) }
        : undefined,
  }),
  (joi) => ({
    type: 'number',
    base: joi.number(),
    prepare(value, { error }) {
      if (typeof value !== 'string') return undefined
      const text = toPlainNumber(tidy(value))
      return { value: text, errors: text && !amount.test(text) ? error('number.base') : undefined }
    },
  }),
)

const digits = () => base.string().normalize('NFKC').replace(/\s/g, '')

/**
 * The rules that every form is written with. A text comes without the blanks around it, so that one of blanks alone
 * is empty; a number is written in digits, narrow or wide, also with commas between its thousands.
 */
export const formRules = Object.assign(base, {
  /** Exactly as it was typed: blanks belong to it. */
  password: () => base.string().trim(false),
  /** For a field of several lines. */
  paragraphs: () => base.string().$_setFlag('paragraphs', true) as unknown as Joi.StringSchema,
  /** A date without a time. */
  day: () => base.date().messages({ 'date.base': translateMessage('day') }),
  email: () => base.string().normalize('NFKC').pattern(validationPatterns.email),
  /** A code, a postal code, an account number: a text, since it may begin with a zero. */
  digits,
  /** With or without its hyphen. */
  postalCode: () =>
    digits()
      .replace(/^〒/, '')
      .replace(separators, '')
      .pattern(/^\d{7}$/),
  phoneNumber: () =>
    digits()
      .replace(separators, '')
      .pattern(/^\+?\d{8,}$/)
      .max(15),
})

export type FormRules = typeof formRules
