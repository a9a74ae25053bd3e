import { expect, test } from 'vitest'
import { mailLink } from './mailLink'

test.each([
  ['fan@example.com', 'mailto:fan@example.com'],
  ['a?bcc=spy@evil.test&body=x@example.com', 'mailto:a%3Fbcc%3Dspy%40evil.test%26body%3Dx@example.com'],
])('%s', (email, link) => expect(mailLink(email)).toBe(link))
