import { steadyPage } from '#/components/steadyPage'
import { GlobalHomeTemplate } from './GlobalHomeTemplate'
import { globalHomeQuery } from './globalHomeQuery'
import { useGlobalHome } from './useGlobalHome'

export default steadyPage(useGlobalHome, GlobalHomeTemplate, globalHomeQuery)
