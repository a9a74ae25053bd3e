import { expect, test } from 'vitest'
import { validate } from '#/i18n/validation/validate'
import { missionState } from './ConsoleMissions/missionState'
import { consoleMissionEditSchema, consoleMissionSchema } from './missionForm/missionSchema'
import {
  type MissionValues,
  newMission,
  type StoredMission,
  toMissionInput,
  toMissionValues,
} from './missionForm/missionValues'

const blank = '\u2000'
const pin = { latitude: 35.6, longitude: 139.7, approximateAddress: '植物園' }
const area = (radius: string) => ({ hasCheckIn: true, gpsData: { ...pin, radius } })
const quiz = (answer: string, uri: string) => ({ content: { answer, image: { uri } } })

const filled: MissionValues = {
  ...newMission,
  ...quiz(' 星', 'tmp/picture'),
  title: 'クイズ',
  description: '説明',
  reward: { item: { id: 'card' }, gachaTicket: null },
  expiredAt: '2031/01/02 03:04',
}

const stored = (fields: object) =>
  ({
    title: 'クイズ',
    description: '説明',
    type: 'quiz',
    isPublished: false,
    startedAt: Date.UTC(2030, 0, 1, 0, 0, 30),
    expiredAt: null,
    gpsData: null,
    reward: { item: { id: 'card', item: {} }, gachaTicket: null },
    ...quiz('星', '/picture'),
    ...fields,
  }) as unknown as StoredMission

const wrongIn = (...check: Parameters<typeof validate>) =>
  validate(...check).failures.map(({ path }) => path.join('.'))

test.each<[string, Partial<MissionValues>, string[]]>([
  ['500 characters', { description: 'あ'.repeat(500) }, []],
  ['501 characters', { description: 'あ'.repeat(501) }, ['description']],
  ['a long answer', quiz('あ'.repeat(51), 'path'), ['content.answer']],
  ['an empty quiz', quiz('', ''), ['content.answer', 'content.image.uri']],
  ['no quiz', { ...quiz('', ''), isNoQuiz: true }, []],
  ['no reward', { reward: newMission.reward }, ['reward.item.id']],
  ['no end', { expiredAt: null }, ['expiredAt']],
  ['a check-in without a pin', { hasCheckIn: true }, ['gpsData.approximateAddress', 'gpsData.radius']],
  ['a radius of 1', area(`1${blank.repeat(4)}m`), []],
  ['a radius of 0', area(`00${blank.repeat(3)}m`), ['gpsData.radius']],
  ['a radius of blanks', area(`${blank.repeat(5)}m`), ['gpsData.radius']],
  ['half a metre more', area('10.5'), ['gpsData.radius']],
])('a new mission with %s', (_, values, wrong) => {
  expect(wrongIn(consoleMissionSchema, { ...filled, ...values })).toEqual(wrong)
})

test.each<[string, Partial<MissionValues>, object]>([
  ['the answer as typed', {}, quiz(' 星', 'tmp/picture')],
  ['nothing of a quiz that is switched off', { isNoQuiz: true }, quiz('', '')],
  ['the radius in metres', area(`150${blank.repeat(2)}m`), { gpsData: { ...pin, radius: 150 } }],
  ['no area that is switched off', { ...area('150'), hasCheckIn: false }, { gpsData: undefined }],
  ['its times in UTC', {}, { startedAt: null, expiredAt: new Date(2031, 0, 2, 3, 4).toISOString() }],
])('a mission is sent with %s', (_, values, sent) => {
  expect(toMissionInput({ ...filled, ...values })).toMatchObject(sent)
})

const ticket = { gachaTicketId: 'ticket', count: 2 }
const wanted = { itemId: 'card', requiredCount: 3 }

test.each<[string, object, object]>([
  ['a whole quiz', {}, quiz('星', '/picture')],
  ['an answer without a picture', { content: { answer: '星', image: null } }, quiz('星', '')],
  ['a picture without an answer', quiz('', '/picture'), quiz('', '/picture')],
  ['no quiz', { content: null }, quiz('', '')],
  [
    'an area',
    { gpsData: { __typename: 'GpsData', ...pin, radius: 80 } },
    { gpsData: { ...pin, radius: 80 } },
  ],
  [
    'items to collect',
    {
      type: 'item_collect',
      content: { image: { uri: '/picture' }, items: [{ __typename: 'X', ...wanted }] },
    },
    { type: 'item_collect', content: { items: [wanted] } },
  ],
  [
    'a gacha ticket',
    { type: 'twitter_follow', content: null, reward: { item: null, gachaTicket: { id: 'x', ...ticket } } },
    { type: 'twitter_follow', content: {}, reward: { item: null, gachaTicket: ticket } },
  ],
])('a stored mission with %s is valid, and goes back as loaded', (_, fields, sent) => {
  const mission = stored(fields)
  const { values, failures } = validate(consoleMissionEditSchema(mission), toMissionValues(mission))
  expect(failures).toEqual([])
  expect(toMissionInput(values)).toEqual({
    title: 'クイズ',
    description: '説明',
    type: 'quiz',
    isPublished: true,
    startedAt: '2030-01-01T00:00:30.000Z',
    expiredAt: null,
    reward: { item: { id: 'card' }, gachaTicket: null },
    ...quiz('星', '/picture'),
    ...sent,
  })
})

test.each<[string, object, Partial<MissionValues>, string[]]>([
  ['an answer that is emptied', quiz('星', ''), quiz('', ''), ['content.answer']],
  ['a quiz that is switched on', quiz('', ''), { isNoQuiz: false }, ['content.answer', 'content.image.uri']],
  ['no list of items', { type: 'item_collect', content: null }, {}, ['content.items']],
  ['no reward', { reward: null }, {}, ['reward.item.id']],
])('an edit is refused with %s', (_, fields, typed, wrong) => {
  const mission = stored(fields)
  expect(wrongIn(consoleMissionEditSchema(mission), { ...toMissionValues(mission), ...typed })).toEqual(wrong)
})

test.each([
  [1, 2, 'coming'],
  [1, null, 'coming'],
  [-1, 1, 'running'],
  [null, null, 'running'],
  [-2, -1, 'ended'],
  [null, -1, 'ended'],
])('from hour %s to hour %s a mission is %s', (start, end, state) => {
  const time = (hours: number | null) => hours && Date.now() + hours * 3_600_000
  expect(missionState({ startedAt: time(start), expiredAt: time(end) })).toBe(state)
})
