import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ChunkLoadError } from '#/shell/navigation/loadUnit'
import { errorToMessage } from './errorToMessage'
import { i18n, translator } from './translations'

const refused = (extensions: object, message = 'Refused') =>
  new CombinedGraphQLErrors({ errors: [{ message, extensions: { ...extensions } }] })
const cardError = { exception: { errors: [{ rawType: 'card_error' }] } }
const unknown = 'An unknown error occurred. Please try again or contact us.'

let reports: unknown[]
beforeEach(async () => {
  reports = []
  vi.spyOn(console, 'error').mockImplementation((place) => reports.push(place))
  await i18n.changeLanguage('en')
})
afterEach(async () => {
  vi.restoreAllMocks()
  await i18n.changeLanguage('ja')
})

test.each<[string, unknown, string, string?]>([
  ['a text', 'Saved text', 'Saved text'],
  [
    'a card error before its user message',
    refused({ ...cardError, userMessage: '残高' }),
    'A Credit Card Error has occurred.',
  ],
  ['a user message as it is', refused({ userMessage: '売り切れです' }), '売り切れです'],
  [
    'a user message that comes with a status',
    new ServerError('Refused', {
      response: new Response('', { status: 400 }),
      bodyText: '{"errors":[{"message":"Refused","extensions":{"userMessage":"売り切れです"}}]}',
    }),
    '売り切れです',
  ],
  [
    'what is wrong with a value',
    refused({ exception: { details: [{ path: ['count'], type: 'number.max', message: '6個までです' }] } }),
    '6個までです',
  ],
  [
    'an identity code with values',
    { code: 'auth/popup-blocked', message: 'x' },
    'A pop-up was blocked. Please allow pop-ups in Safari.',
  ],
  ['a broken upload', { code: 'storage/retry-limit-exceeded', message: 'x' }, 'The upload was interrupted.'],
  ['a wallet code given as a number', { code: -32603 }, 'Internal error has occurred.', 'useMessageEthRpc'],
  [
    'the earlier of two wallet library codes',
    new Error('UNPREDICTABLE_GAS_LIMIT after CALL_EXCEPTION'),
    'Failed to call transaction. Be sure the network and address are correct.',
    'useMessageEthers',
  ],
  [
    'a wallet library code from the service',
    refused({}, 'TIMEOUT'),
    'Timeout has occurred.',
    'useMessageEthers',
  ],
  ['a native sign-in message', new Error('There is no url on handleOpenUrl'), 'Invalid URL.'],
  ['no answer, in Safari', new TypeError('Load failed'), 'A network error has occurred.'],
  [
    'no answer, in Firefox',
    new TypeError('NetworkError when attempting to fetch resource.'),
    'A network error has occurred.',
  ],
  ["a page's code that didn't arrive", new ChunkLoadError('a.js'), 'A network error has occurred.'],
  ['any other service error', refused({}), unknown, 'useMessageOther'],
  ["a library's own words", new Error('Unreachable hosts - see https://vendor.example'), unknown],
  ['something unexpected', new Error('Unexpected token <'), unknown, 'useMessageOther'],
  [
    'a text that a screen has looked up',
    new Error(translator('ja', 'firebase')('auth.errors.auth/popup-blocked', { browserName: 'Opera' })),
    'エラーが発生しました。Opera のポップアップブロックを解除してください。',
  ],
  ['an error without a message', new Error(), unknown],
  ['nothing at all', undefined, unknown],
])('%s', (_, error, text, place) => {
  expect(errorToMessage(translator('en', 'firebase'), error, { browserName: 'Safari' })).toBe(text)
  expect(reports).toEqual(place ? [place] : [])
})
