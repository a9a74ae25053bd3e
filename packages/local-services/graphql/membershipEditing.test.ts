// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids, otherArtistUids } from '../accounts.ts'
import { createGraphqlService } from './graphqlService.ts'

const service = createGraphqlService({
  readToken: (uid) => ({
    uid: String(uid),
    claims: { orgs: { organization: { artist: Object.values(otherArtistUids).includes(String(uid)) } } },
    isAnonymous: false,
  }),
})

async function ask(uid: string, query: string) {
  const { data, errors } = JSON.parse(JSON.stringify(await service.answer({ query }, uid)))
  return errors ? (errors[0].extensions.errorCode ?? errors[0].extensions.code) : Object.values(data)[0]
}

const { yoru_radio: radio, kaze_theater: theater, ryo_kanzaki: ryo, mizuki } = otherArtistUids
const register = (plans: string) =>
  `mutation { artistRegisterSubscriptions(inputs: { title: "新", content: "説明", plans: [${plans}] }) { id } }`
const update = (artistId: string, target: string) =>
  `mutation { updateSubscription(artistId: "${artistId}", inputs: { ${target}, title: "改" }) {
    subscription { plans { title content patronCount } } } }`
const monthly = '{ amount: 480, interval: month }'

test.each([
  [ryo, register(monthly), 'PRODUCT_LIMIT'],
  [theater, register(`${monthly}, { amount: 0, interval: year }`), 'BAD_USER_INPUT'],
  [demoUids.fan, register(monthly), 'FORBIDDEN'],
  [radio, update(theater, 'productId: "kaze_theater-friends"'), 'FORBIDDEN'],
  [radio, update(radio, 'productId: "kaze_theater-friends"'), 'NOT_FOUND'],
  [radio, '{ artistExportPatronsCsv(productIds: ["kaze_theater-friends"]) { csvUrl } }', 'NOT_FOUND'],
])('%s is refused %s', async (userId, query, reason) => {
  expect(await ask(userId, query)).toBe(reason)
})

test('an older plan can be joined, and is changed alone', async () => {
  await ask(
    demoUids.fan,
    `mutation { startSubscription(artistId: "${radio}", planId: "yoru_radio-sponsor") { id } }`,
  )
  expect((await ask(radio, update(radio, 'planId: "yoru_radio-sponsor"'))).subscription.plans).toMatchObject([
    { title: 'リスナー', patronCount: 4 },
    { title: '改', content: '番組の最後にお名前を読み上げます。', patronCount: 1 },
  ])
})

test('while personal information is required, the members who lack it are asked', async () => {
  const isAsked = async (userId: string) =>
    (await ask(userId, '{ user { asked: isMembershipPersonalInformationRequired } }')).asked
  for (const isRequired of [true, false]) {
    await ask(
      mizuki,
      `mutation { updateSubscriptionRequirePersonalInformation(isRequired: ${isRequired}) { id } }`,
    )
    expect([await isAsked(demoUids.cardMember), await isAsked(demoUids.fan)]).toEqual([isRequired, false])
  }
})
