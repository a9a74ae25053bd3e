import { page } from '#/components/page'
import { GlobalHomeTemplate } from './GlobalHomeTemplate'
import { useGlobalHome } from './useGlobalHome'

export default page(useGlobalHome, GlobalHomeTemplate)
