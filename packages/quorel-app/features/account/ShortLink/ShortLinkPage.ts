import { page } from '#/components/page'
import { useShortLinkPage } from './useShortLinkPage'

const ShortLinkTemplate = () => null

export default page(useShortLinkPage, ShortLinkTemplate)
