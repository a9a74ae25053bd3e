import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { RichText } from './RichText'

test('named spans stand in their elements, everything else is plain text', () => {
  const text = 'A <b> until <linkTag>5/1</linkTag> | <otherTag>or later</otherTag>.'
  expect(renderToStaticMarkup(<RichText text={text} components={{ linkTag: <strong /> }} />)).toBe(
    'A &lt;b&gt; until <strong>5/1</strong> | or later.',
  )
})
