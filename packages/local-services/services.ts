import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import type { Connect } from 'vite'
import { readToken, seedAccounts } from './accounts.ts'
import { bannerService } from './banners/bannerService.ts'
import { cardService } from './cards/cardService.ts'
import { chatService } from './chat/chatService.ts'
import { exportService } from './graphql/csvExports.ts'
import { createGraphqlService } from './graphql/graphqlService.ts'
import { sendPicture } from './graphql/pictures/sendPicture.ts'
import { identityService } from './identity/identityService.ts'
import { licenceService } from './licences/licenceService.ts'
import { placesService } from './places/placesService.ts'
import { postalCodeService } from './postalCodes/postalCodeService.ts'
import { type LocalService, type Print, readJson, sendJson } from './service.ts'
import { storageService } from './storage/storageService.ts'
import { browserWalletService } from './wallets/browserWalletService.ts'
import { chainService } from './wallets/chainService.ts'
import { createContracts } from './wallets/contracts.ts'
import { custodyService } from './wallets/custodyService.ts'
import { relayService } from './wallets/relayService.ts'

// One line a service: it answers `/local/NAME` on the address of the application itself.
function createServices(print: Print): Record<string, LocalService> {
  const organizationId = process.env.QUOREL_ORGANIZATION_ID ?? 'demoOrganization0001'
  seedAccounts(organizationId)
  const { graphql, search, media, voucher, rooms, store } = createGraphqlService({
    readToken,
    organizationId,
    print,
  })
  const contracts = createContracts()
  return {
    identity: identityService(print),
    storage: storageService(),
    banners: bannerService(),
    cards: cardService(),
    chat: chatService(),
    functions: licenceService(),
    places: placesService(),
    postalCodes: postalCodeService(),
    wallet: custodyService(),
    browserWallet: browserWalletService(),
    chain: chainService(contracts),
    relay: relayService(contracts, store),
    graphql,
    search,
    media,
    voucher,
    rooms,
    pictures: { handle: sendPicture },
    exports: exportService,
  }
}

const pathOf = (request: IncomingMessage) => new URL(request.url ?? '/', 'http://local').pathname

// What would come by mail or text message is printed.
export function startServices(print: Print = console.log) {
  const running = Object.entries(createServices(print)).map(([name, service]) => ({ name, service }))
  const find = (request: IncomingMessage) =>
    running.find(({ name, service }) =>
      [`/local/${name}`, ...(service.paths ?? [])].some((path) =>
        `${pathOf(request)}/`.startsWith(`${path}/`),
      ),
    )?.service

  async function control(request: IncomingMessage) {
    const [name, key] = pathOf(request).split('/').slice(3)
    const run = running.find((entry) => entry.name === name)?.service.control?.[key ?? '']
    if (!run) throw new Error(`No switch ${name}/${key}`)
    return run((await readJson(request)) as never)
  }

  const answer: Connect.NextHandleFunction = async (request, response, next) => {
    try {
      const service = find(request)
      if (service) await service.handle(request, response)
      else if (pathOf(request).startsWith('/local/control/')) sendJson(response, await control(request))
      else next()
    } catch (error) {
      if (response.headersSent) response.destroy()
      else sendJson(response, { error: { message: String(error) } }, 500)
    }
  }

  return {
    answer,
    upgrade: (request: IncomingMessage, socket: Duplex, head: Buffer) =>
      find(request)?.upgrade?.(request, socket, head),
    close() {
      for (const { service } of running) service.close?.()
    },
  }
}
