import { expect, test } from 'vitest'
import { cutAtMarkup } from './cutAtMarkup'
import { holdsOnlyForms } from './embeddedForm'
import { findLinks } from './findLinks'

test.each([
  ['見て https://example.com/a?b=1。次へ', 'https://example.com/a?b=1'],
  ['(https://example.com/wiki/Moon_(song)).', 'https://example.com/wiki/Moon_(song)'],
  ['<a href="javascript:alert(1)">x</a>', undefined],
  ['https://', undefined],
])('the link in %s', (text, expected) => {
  const pieces = findLinks(text)
  expect(pieces.find(({ isLink }) => isLink)?.text).toBe(expected)
  expect(pieces.map((piece) => piece.text).join('')).toBe(text)
})

test.each([
  ['dots before brackets', () => findLinks(`https://a/${'.'.repeat(1e5)}x${')'.repeat(1e5)}`)],
  ['dots that no address ends with', () => findLinks(`https://a/${'.'.repeat(1e5)}x`)],
  ['forms that never end', () => cutAtMarkup('<form'.repeat(1e5), 'form')],
])('a text of %s is read at once', (_, read) => {
  const start = performance.now()
  read()
  expect(performance.now() - start).toBeLessThan(1000)
})

test('a post is cut where its forms begin and end', () => {
  expect(cutAtMarkup('a<b></form><FORM x>1</Form>c<form>', 'form')).toEqual([
    'a<b></form>',
    '',
    '<FORM x>1</Form>',
    'c<form>',
  ])
})

const address = 'action="https://shop.example.com/buy"'
const input = '<input type="hidden" name="item" value="1">'
const button = '<button type="submit">買う</button>'
const form = `<form ${address} method="post">${input}${button}</form>`

test.each([
  ['the one shape', form, true],
  ['tags in capitals', form.replace(/<\/?\w+/g, (tag) => tag.toUpperCase()), true],
  ['two forms', form + form, true],
  ['a script as its address', form.replace(address, 'action="javascript:alert(1)"'), false],
  ['an address inside the application', form.replace(address, 'action="/console"'), false],
  ['no address', form.replace(address, ''), false],
  ['a name', form.replace('<form', '<form name="f"'), false],
  ['two buttons', form.replace(button, button + button), false],
  ['another element', form.replace(button, '<div>b</div>'), false],
  ['a text field', form.replace('"hidden"', '"text"'), false],
  ['an input without a value', form.replace('value="1"', ''), false],
  ['a picture in its button', form.replace('買う', '<img alt="買う">'), false],
  ['text beside it', `${form}買う`, false],
])('an embedded form with %s', (_, markup, expected) => {
  expect(holdsOnlyForms(new DOMParser().parseFromString(markup, 'text/html').body)).toBe(expected)
})
