import { createPageHook, page } from '#/components/page'
import { TopTemplate } from './TopTemplate'

const useTop = createPageHook(() => ({ state: {}, actions: {} }))

export default page(useTop, TopTemplate)
