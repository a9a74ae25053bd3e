import { type LocalService, sendJson } from '../service.ts'

// The last has no town of its own, as the code of a whole district.
const addresses: Record<string, [prefecture: string, city: string, town: string]> = {
  '1000001': ['東京都', '千代田区', '千代田'],
  '1500001': ['東京都', '渋谷区', '神宮前'],
  '5300001': ['大阪府', '大阪市北区', '梅田'],
  '0600000': ['北海道', '札幌市中央区', ''],
}

export const postalCodeService = (): LocalService => ({
  handle(request, response) {
    const code = new URL(request.url ?? '/', 'http://local').searchParams.get('zipcode') ?? ''
    const found = Object.hasOwn(addresses, code) ? addresses[code] : undefined
    const [address1, address2, address3] = found ?? []
    sendJson(response, { results: found ? [{ address1, address2, address3 }] : null })
  },
})
