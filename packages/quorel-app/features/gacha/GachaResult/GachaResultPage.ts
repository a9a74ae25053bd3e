import { page } from '#/components/page'
import { GachaResultTemplate } from './GachaResultTemplate'
import { useGachaResult } from './useGachaResult'

export default page(useGachaResult, GachaResultTemplate)
