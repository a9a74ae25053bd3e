import { control } from '../browser'
import { address } from '../server'
import { askService } from '../service'

// Addresses that the demo world has only after somebody has done something.

export async function drawnGacha(count: number) {
  const query = `mutation ($inputs: RollGachaInput!) {
    rollGacha(gachaId: "hinata-gacha-6", inputs: $inputs) { gachaOrder { id } } }`
  type Drawn = { rollGacha: { gachaOrder: { id: string } } }
  const { rollGacha } = await askService<Drawn>('fan', query, {
    inputs: { count, gachaTicketId: 'organization:demoOrganization0001', rollType: 'prepaid_point' },
  })
  return `/gachas/hinata-gacha-6/completed/${rollGacha.gachaOrder.id}`
}

export async function shortLink() {
  const query = 'mutation { createShortLink(redirectUrl: "https://link.example/login") { id } }'
  return `/zoravit/${(await askService<{ createShortLink: { id: string } }>(null, query)).createShortLink.id}`
}

export async function passwordResetLink() {
  await fetch(`${address}/identitytoolkit.googleapis.com/v1/accounts:sendOobCode`, {
    method: 'POST',
    body: JSON.stringify({ requestType: 'PASSWORD_RESET', email: 'new@example.com' }),
  })
  const mails = await control<{ link: string }[]>('identity/mails')
  return `/resetPassword${new URL(mails.at(-1)!.link, address).search}`
}
