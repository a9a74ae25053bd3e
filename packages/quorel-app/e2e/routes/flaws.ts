import { readdirSync, readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'

const textsOf = (group: object, prefix = ''): [key: string, text: string][] =>
  Object.entries(group).flatMap(([key, text]) =>
    typeof text === 'string' ? [[prefix + key, text]] : textsOf(text, `${prefix}${key}.`),
  )

const texts = ['ja', 'en'].flatMap((language) => {
  const folder = new URL(`../../i18n/${language}/`, import.meta.url)
  return readdirSync(folder).flatMap((file) =>
    textsOf(JSON.parse(readFileSync(new URL(file, folder), 'utf8'))),
  )
})

// Some keys, such as "items", are English words that a screen may show.
const words = new Set(texts.map(([, text]) => text.trim()))
const keys = new Set(
  texts.map(([key]) => key.replace(/_(one|other)$/, '')).filter((key) => /^[a-z]/.test(key)),
)

const isRawKey = (text: string) =>
  !words.has(text) && (keys.has(text.replace(/^\w+:/, '')) || /^[a-z]+([A-Z][a-z]+)+$/.test(text))
const leftover = /undefined|NaN|Invalid Date|\[object |\bnull\b|\{\{|\$t\(|<\/?\w+Tag>/

/** Runs in the page. */
function look() {
  const shown = [document.title]
  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
  while (walker.nextNode()) {
    const { parentElement, textContent } = walker.currentNode
    if (!parentElement?.closest('script, style, noscript')) shown.push(textContent ?? '')
  }
  for (const name of ['aria-label', 'placeholder'])
    for (const element of document.querySelectorAll(`[${name}]`)) shown.push(element.getAttribute(name) ?? '')
  for (const link of document.links) shown.push(link.href)
  for (const field of document.querySelectorAll('input'))
    if (/undefined|NaN/.test(field.value)) shown.push(field.value)
  // The frame cuts off what is too wide, which would hide it from this measure.
  const frames = [...document.querySelectorAll<HTMLElement>('.BaseLayout')]
  for (const { style } of frames) style.overflowX = 'visible'
  const { scrollWidth, clientWidth } = document.documentElement
  for (const { style } of frames) style.overflowX = ''
  return {
    shown: shown.map((text) => text.trim()),
    broken: [...document.images]
      .filter((image) => image.complete && image.currentSrc && !image.naturalWidth)
      .map((image) => image.currentSrc),
    failures: [...document.querySelectorAll('p[role=alert]')].map((line) => line.textContent),
    overhang: scrollWidth - clientWidth,
  }
}

/** What no page may show. */
export async function flawsOf(page: Page, verbatim: string[] = []) {
  const { shown, broken, failures, overhang } = await page.evaluate(look)
  return [
    ...shown
      .filter((text) => (isRawKey(text) && !verbatim.includes(text)) || leftover.test(text))
      .map((text) => `shows "${text}"`),
    ...broken.map((source) => `has the broken picture ${source}`),
    ...failures.map((line) => `fails with "${line}"`),
    ...(overhang > 0 ? [`is ${overhang} px too wide`] : []),
  ]
}
