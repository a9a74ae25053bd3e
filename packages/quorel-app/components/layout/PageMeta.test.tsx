import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { PageMeta, pageTitle } from './PageMeta'

test('empty parts leave no gap in the title', () => {
  expect(pageTitle(['商品詳細', '', null, 'ルナ'], 'Varno')).toBe('商品詳細 | ルナ | Varno')
  expect(pageTitle(undefined, 'Varno')).toBe('Varno')
})

test('the innermost page wins the head and gives it back', () => {
  const outer = <PageMeta title="外" />
  const { rerender } = render(
    <>
      {outer}
      <PageMeta title="内" description="説明" />
    </>,
  )
  expect(document.title).toMatch(/^内 \|/)
  expect(document.querySelector('meta[property="og:description"]')?.getAttribute('content')).toBe('説明')
  rerender(outer)
  expect(document.title).toMatch(/^外 \|/)
  expect(document.querySelectorAll('meta[property="og:title"]')).toHaveLength(1)
})
