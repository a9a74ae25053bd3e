// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { createGraphqlService } from './graphqlService.ts'

const service = createGraphqlService({
  readToken: (uid) => ({
    uid: String(uid),
    claims: { orgs: { organization: { artist: uid === demoUids.artist } } },
    isAnonymous: false,
  }),
})

async function ask(query: string, uid: string = demoUids.artist) {
  const { data, errors } = JSON.parse(JSON.stringify(await service.answer({ query }, uid)))
  return errors ? errors[0].extensions : data.result
}

const update = (id: string, inputs: string, fields = 'id') =>
  ask(`mutation { result: updateMission(id: "${id}", inputs: { ${inputs} }) { ${fields} } }`)

test('an update keeps what it leaves out, but for the area, and null removes', async () => {
  const fields = 'title expiredAt noAnswer gpsData { radius } reward { item { id } }'
  expect(await update('mission-visit', 'expiredAt: null', fields)).toEqual({
    title: '植物園にチェックイン',
    expiredAt: null,
    noAnswer: true,
    gpsData: null,
    reward: { item: { id: 'hinata-collection-1-item-3' } },
  })
  expect(await update('mission-visit', 'content: { answer: "月" }', 'noAnswer')).toEqual({ noAnswer: false })

  const picture = 'content { ... on ItemCollectContent { image { smallUri } } }'
  const before = await ask(`{ result: mission(id: "hinata-mission-2") { ${picture} } }`)
  expect(await update('hinata-mission-2', 'content: { items: [] }', picture)).toEqual(before)
})

test('a refused update changes nothing', async () => {
  const refusal = await update('mission-coming', 'title: "別の題", expiredAt: "2001-01-01T00:00:00Z"')
  expect(refusal.exception.details).toMatchObject([{ path: ['expiredAt'] }])
  expect((await ask('{ result: mission(id: "mission-coming") { title } }')).title).not.toBe('別の題')
})

test.each([
  'updateMission(id: "mizuki-mission-1", inputs: {})',
  'deleteMission(id: "mizuki-mission-1")',
  'createMission(inputs: { reward: { item: { id: "mizuki-collection-1-item-1" } } })',
  'artistUpdateOrganizationNotification(id: "mizuki-notice-1", inputs: {})',
  'artistArchiveOrganizationNotification(id: "notice-1")',
])('what belongs to others is out of reach: %s', async (field) => {
  expect((await ask(`mutation { result: ${field} { id } }`)).code).toBe('NOT_FOUND')
})

test('no mission is answered before its start', async () => {
  const answer =
    'mutation { result: answerQuizMission(missionId: "mission-coming", answer: "星") { correct } }'
  expect((await ask(answer, demoUids.fan)).errorCode).toBe('MISSION_NOT_STARTED')
})
