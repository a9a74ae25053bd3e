import type { DeepPartial } from '@apollo/client/utilities'
import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { type LiveComment, mergeComments } from '#/components/live/liveComments'
import { findOwn } from '#/shell/data/claims'
import { type Answers, findTip, type ViewerPhase, viewerPhase } from './viewerRules'

const stream = { id: 's', status: 'live', isAccessible: true } as const
const owing = { ...stream, artist: { patron: { isPersonalInformationRequired: true } } }
const user = { isMembershipPersonalInformationRequired: true }

test.each<[string, DeepPartial<Answers>, ViewerPhase]>([
  ['no answer', {}, 'loading'],
  ['no answer of the poll', { stream }, 'live'],
  ['no such stream', { stream: null }, 'ended'],
  ['no current stream', { stream, currentLive: null }, 'ended'],
  ['an ended one', { stream: { ...stream, status: 'ended' }, currentLive: { id: 's' } }, 'ended'],
  ['an end seen before', { stream, currentLive: { id: 's' }, isOver: true }, 'ended'],
  ['not begun', { stream: { ...stream, status: 'ready' }, currentLive: { id: 's' } }, 'waiting'],
  ['not a member', { stream: { ...stream, isAccessible: false } }, 'membersOnly'],
  ['both flags', { stream: owing, user }, 'informationOwed'],
  ["the membership's flag alone", { stream: owing, user: {} }, 'live'],
  ["the user's flag alone", { stream, user }, 'live'],
  ['a new stream after the end', { stream, currentLive: { id: 'next' }, isOver: true }, 'anotherStream'],
])('the phase with %s', (_, answers, phase) => expect(viewerPhase(fixture<Answers>(answers))).toBe(phase))

const before = { createdAt: 0 }
const said = (id: string, more: object = {}) =>
  ({
    id,
    createdAt: 10_000,
    content: 'hi',
    commenter: { id: 'me' },
    tip: { points: 200 },
    ...more,
  }) as LiveComment

test('comments are listed once and by their time, a fetched copy before a received one', () => {
  const fetched = [said('c', { createdAt: 3 }), said('a', { createdAt: 1 }), said('b', { createdAt: 1 })]
  const received = [said('e', { createdAt: 5 }), said('c', { content: 'copy' }), said('d', { createdAt: 3 })]
  const merged = mergeComments(fetched, [...received, ...received])
  expect(merged.map(({ id }) => id).join('')).toBe('abcde')
  expect(merged[2]).toBe(fetched[0])
})

test.each<[string, LiveComment[][], string | undefined]>([
  ['is found when it is new', [[said('new'), said('old', before)]], 'new'],
  ['is found behind a page of other comments', [[said('x', { tip: null })], [said('new')]], 'new'],
  ['is not an equal one of before', [[said('old', before)], [said('older')]], undefined],
  ["is not somebody else's", [[said('x', { commenter: { id: 'other' } })]], undefined],
  [
    'is not another amount or text',
    [[said('x', { tip: { points: 100 } }), said('y', { content: '' })]],
    undefined,
  ],
])('a tip whose answer was lost %s', async (_, pages, id) => {
  const pageAt = (index: number): Parameters<typeof findTip>[0] => ({
    comments: pages[index]!,
    next: pages[index + 1] && (async () => pageAt(index + 1)),
  })
  const wanted = { userId: 'me', point: 200, content: 'hi' }
  const found = await findTip(pageAt(0), wanted, {
    since: 1,
    ownOf: async (equal) => findOwn(equal, 10_000, []),
  })
  expect(found?.id).toBe(id)
})
