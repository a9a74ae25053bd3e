import { type LocalService, sendJson } from '../service.ts'

const places: [name: string, address: string, latitude: number, longitude: number][] = [
  ['みどりホール', '東京都渋谷区神宮前1-2-3', 35.6702, 139.7027],
  ['けやき広場', '東京都渋谷区神宮前2-8-1', 35.6731, 139.7084],
  ['青い階段カフェ', '東京都渋谷区神宮前4-5-6', 35.6672, 139.7069],
  ['坂の上スタジオ', '東京都渋谷区千駄ヶ谷3-1-9', 35.6768, 139.7051],
  ['ひだまり書店', '東京都渋谷区神宮前6-7-2', 35.6664, 139.6989],
  ['夕凪ガーデン', '東京都江東区豊洲5-4-3', 35.6529, 139.8012],
  ['みなと展望デッキ', '東京都江東区新木場1-1-7', 35.6463, 139.8271],
  ['海辺ギャラリー', '神奈川県横浜市西区みなとみらい2-1', 35.4566, 139.6319],
  ['灯台前ライブハウス', '神奈川県横浜市中区山下町8-2', 35.4449, 139.6503],
  ['川のほとり劇場', '大阪府大阪市北区中之島4-5', 34.6913, 135.4909],
  ['Harbour Light Hall', '大阪府大阪市港区海岸通1-9', 34.6541, 135.4312],
]

export const placesService = (): LocalService => ({
  handle: (_request, response) =>
    sendJson(
      response,
      places.map(([name, address, latitude, longitude], index) => ({
        placeId: `place${index + 1}`,
        name,
        address,
        latitude,
        longitude,
      })),
    ),
})
