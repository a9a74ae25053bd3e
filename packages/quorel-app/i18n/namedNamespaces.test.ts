import { afterEach, expect, test, vi } from 'vitest'
import { namedNamespaces } from './namedNamespaces'
import { i18n } from './translations'

afterEach(() => vi.restoreAllMocks())

test.each([
  ['features/A.tsx', `useTranslator(['login', "wallet"])`, ['login', 'wallet']],
  ['features/A.tsx', 't(`wallet:status_` + status)', ['wallet']],
  ['features/A.tsx', `const namespace = 'login'; textsOf('wallet')`, ['wallet', 'login']],
  ['features/A.tsx', `type Props = { namespace: 'login' | 'wallet' }; track('login')`, []],
  ['features/A.tsx', `t('login'); push('/login'); <b title="wallet" />`, []],
  ['shell/services/events.ts', `track('login')`, []],
  ['shell/start/Coming.tsx', `useTranslator('login')`, ['login']],
  ['features/A.generated.ts', `'login'`, []],
])('%s with %s brings %j', (path, code, expected) => {
  expect(namedNamespaces(path, code, new Set(['login', 'wallet']))).toEqual(expected)
})

test("a lookup in a namespace that hasn't arrived is an error on the console", () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {})
  i18n.t('Sorry: a message from outside' as string)
  expect(error).not.toHaveBeenCalled()
  i18n.t('elsewhere:title' as string)
  expect(error).toHaveBeenCalledOnce()
})
