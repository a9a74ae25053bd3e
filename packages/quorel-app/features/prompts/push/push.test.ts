import type { PermissionState } from '@capacitor/core'
import { expect, test } from 'vitest'
import type { PushData } from '#/shell/device/pushService'
import { pushTapTarget } from './pushTaps'
import { oneAtATime, runRegistration } from './registration'

test.each<[PushData, string]>([
  [{ type: 'official', link: 'HTTPS://example.com/news' }, 'HTTPS://example.com/news'],
  [{ type: 'official', link: '/artists/a/home?x=1' }, '/artists/a/home?x=1'],
  [{ type: 'official', id: 'n1' }, '/officialInformation/n1'],
  [{ type: 'reply', link: '/threads/t1', id: 'n1' }, '/threads/t1'],
  [{ link: '', id: '../setting' }, '/notifications/..%2Fsetting'],
  [{ type: 'reply', link: 'https://example.com/news' }, '/home'],
  [{ type: 'official', link: 'javascript:alert(1)' }, '/home'],
  [{ type: 'official', link: '//example.com' }, '/home'],
  [{ link: { not: 'a text' } }, '/home'],
])('a tap on %j leads to %s', (data, target) => {
  expect(pushTapTarget(data)).toBe(target)
})

type Phone = {
  before: PermissionState | null
  answer: PermissionState | null
  isAndroid?: boolean
  hasUser?: boolean
  fails?: boolean
}

test.each<[Phone, string]>([
  [{ before: 'prompt', answer: 'granted' }, 'request listen register click_allowPush on token'],
  [{ before: 'prompt', answer: 'denied' }, 'request click_disallowPush'],
  [{ before: 'granted', answer: 'granted' }, 'request listen register on token'],
  [{ before: 'denied', answer: 'denied' }, 'request off'],
  [{ before: 'denied', answer: 'granted', isAndroid: true }, 'off'],
  [{ before: null, answer: null }, 'request'],
  [{ before: 'prompt', answer: 'granted', fails: true }, 'request listen register reported'],
  [{ before: 'prompt', answer: 'granted', hasUser: false }, 'request listen register'],
])(
  'registering on %j: %s',
  async ({ before, answer, isAndroid = false, hasUser = true, fails }, expected) => {
    const steps: string[] = []
    const note = (step: string) => void steps.push(step)
    await runRegistration(
      {
        permission: async () => before && { receive: before },
        async request() {
          note('request')
          return answer && { receive: answer }
        },
        async register() {
          note('register')
          return fails ? { ok: false, error: 'reported' } : { ok: true, value: 'token' }
        },
        onTap: async () => note('listen'),
      },
      {
        isAndroid,
        hasUser,
        onTap() {},
        track: note,
        identify: note,
        sendToken: note,
        report: (error) => note(String(error)),
      },
    )
    expect(steps.join(' ')).toBe(expected)
  },
)

test('of the runs that come during another, only the last follows it', async () => {
  const start = oneAtATime()
  const begun: string[] = []
  let finish = () => {}
  const first = start(() => new Promise((resolve) => (finish = resolve)))
  for (const name of ['second', 'third']) void start(async () => void begun.push(name))
  expect(begun).toEqual([])
  finish()
  await first
  expect(begun).toEqual(['third'])
})
