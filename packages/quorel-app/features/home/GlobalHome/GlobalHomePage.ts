import { page } from '#/components/page'
import { GlobalHomeTemplate } from './GlobalHomeTemplate'
import { globalHomeQuery } from './globalHomeQuery'
import { useGlobalHome } from './useGlobalHome'

export default page(useGlobalHome, GlobalHomeTemplate, globalHomeQuery)
