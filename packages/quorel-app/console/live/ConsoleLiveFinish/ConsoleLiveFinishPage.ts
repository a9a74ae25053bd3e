import { page } from '#/components/page'
import { ConsoleLiveFinishTemplate } from './ConsoleLiveFinishTemplate'
import { useConsoleLiveFinishPage } from './useConsoleLiveFinishPage'

export default page(useConsoleLiveFinishPage, ConsoleLiveFinishTemplate)
