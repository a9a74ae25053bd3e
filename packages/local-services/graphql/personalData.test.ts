// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { answerLanguage } from './failures.ts'
import { createTestService } from './testService.ts'

const service = createTestService()
const { fan, member } = demoUids

const ask = (who: string, query: string) => service.ask(query, who)

test('a private user shows items and collection shares to nobody else', async () => {
  const shown = async (who: string) => {
    const { data } = await ask(
      who,
      `{ user(id: "${fan}") { items: organizationPortfolios { edges { node { id } } } }
        shares: ownedUserCollections(userId: "${fan}") { edges { node { id } } } }`,
    )
    return [data.user.items.edges.length > 0, data.shares.edges.length > 0]
  }
  expect(await shown(member)).toEqual([true, true])
  await ask(fan, 'mutation { updateUserPrivacySettings(inputs: { type: item, flag: true }) { id } }')
  expect(await shown(member)).toEqual([false, false])
  expect(await shown(fan)).toEqual([true, true])
})

test.each([
  ['ja', '申請期限を過ぎています'],
  ['en', 'The deadline for requests has passed.'],
] as const)(
  'an application after the period is refused with a reason in the language of %s',
  async (language, reason) => {
    const { errors } = await answerLanguage.run(language, () =>
      ask(member, 'mutation { applyMerchItemDelivery(ids: ["delivery-goods-late-serial-1"]) { id } }'),
    )
    expect(errors[0].extensions.userMessage).toBe(reason)
  },
)
