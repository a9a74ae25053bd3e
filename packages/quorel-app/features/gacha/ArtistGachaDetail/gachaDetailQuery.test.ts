import { expect, test, vi } from 'vitest'
import { createCache } from '#/shell/data/cache'
import { buildClient } from '#/shell/data/client'
import { buildGraphQLLink } from '#/shell/data/link'
import { otherArtistUids } from '../../../../local-services/accounts.ts'
import { createGraphqlService } from '../../../../local-services/graphql/graphqlService.ts'
import { ArtistGachasDocument } from '../../artists/ArtistGachas/ArtistGachas.generated'
import { GachaDetailForGuestDocument } from './ArtistGachaDetail.generated'
import { gachaDetailQuery } from './useArtistGachaDetail'

test("an artist's list of gachas goes on behind those that the page of one has asked for", async () => {
  const service = createGraphqlService({ readToken: () => null })
  vi.stubGlobal('fetch', async (_: string, { body }: RequestInit) =>
    Response.json(await service.answer(JSON.parse(body as string))),
  )
  const client = buildClient(buildGraphQLLink(), createCache())
  const list = { query: ArtistGachasDocument, variables: { gachasArtistId: otherArtistUids.mizuki } }
  const nextPage = () => client.readQuery(list)?.gachas?.pageInfo?.hasNextPage
  await client.query({ ...list, variables: { ...list.variables, gachasPageInput: { limit: 50 } } })
  expect(nextPage()).toBe(false)
  await client.query({
    query: GachaDetailForGuestDocument,
    variables: { ...gachaDetailQuery.variables(otherArtistUids.mizuki), gachasPageInput: { limit: 5 } },
  })
  expect(nextPage()).toBe(true)
  vi.unstubAllGlobals()
})
