import { cleanup, render } from '@testing-library/react'
import { afterEach, expect, test } from 'vitest'
import { ResaleBill } from './amounts'

afterEach(cleanup)

/** As a browser does it: each text gives way to an element of the browser's own. */
function translate(root: Node) {
  const texts = document.createTreeWalker(root, NodeFilter.SHOW_TEXT)
  const found: Text[] = []
  while (texts.nextNode()) found.push(texts.currentNode as Text)
  for (const text of found) {
    const translated = document.createElement('font')
    translated.textContent = text.data
    text.replaceWith(translated)
  }
}

test('a translated bill follows the number of tickets', () => {
  const billOf = (price: number) => (
    <ResaleBill
      namespace="resaleApplicationCreate"
      bill={{ unit: 'yen', lines: [{ label: 'ticketPrice', amount: price }], total: price + 200 }}
    />
  )
  const { container, rerender } = render(billOf(5000))
  translate(container)
  rerender(billOf(10_000))
  expect(container.textContent).toContain('10,000')
  expect(container.textContent).toContain('10,200')
})
