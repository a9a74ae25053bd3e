import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type {
  MissionDetailFragment,
  MissionRewardConnectionFragment,
} from '#/api/fragments/missions.generated'
import { accomplishedLinks, missionButton } from './missionRules'

const quiz = { type: 'quiz', label: 'new', noAnswer: false, gpsData: null } as const
const area = { gpsData: {} }

test.each([
  ['a quiz', {}, false, 'answer', false],
  ['a quiz without a question', { noAnswer: true }, false, 'acquire', false],
  ['a won quiz', { label: 'clear' }, false, 'answer', true],
  ['an ended quiz', { label: 'expired', noAnswer: true }, false, 'common:expired', true],
  ['a quiz outside its area', area, false, 'answer', true],
  ['a quiz inside its area', area, true, 'answer', false],
  ['items outside their area', { type: 'item_collect', ...area }, false, 'toEarn', true],
  ['items inside their area', { type: 'item_collect', ...area }, true, 'toEarn', false],
  ['ended items', { type: 'item_collect', label: 'expired' }, false, 'toEarn', true],
  ['a follow', { type: 'twitter_follow' }, true, 'workWithTwitter', true],
] as const)('the button of %s', (_, mission, isInside, text, disabled) => {
  expect(missionButton(fixture<MissionDetailFragment>({ ...quiz, ...mission }), isInside)).toEqual({
    text,
    disabled,
  })
})

const item = { item: { id: 'reward', item: { id: 'card' } } }
const both = { ...item, gachaTicket: { count: 1 } }

test.each([
  [item, false, true, '/ownedItems/card', '/artists/a/missions'],
  [both, false, false, '/artists/a/gachas', '/campaign-events/mission'],
  [item, true, true, '/ownedItems/card', '/artists/a/home'],
  [both, true, false, '/artists/a/gachas', '/home'],
])('the ways on from a won mission, case %#', (reward, noAnswer, isFromArtist, ...paths) => {
  const mission = { artistId: 'a', noAnswer, reward } as MissionRewardConnectionFragment
  const { reward: toReward, back } = accomplishedLinks(mission, isFromArtist)
  expect([toReward.href, back.href]).toEqual(paths)
})
