import { page } from '#/components/page'
import { ConsolePostTemplate } from './ConsolePostTemplate'
import { useConsolePost } from './useConsolePost'

export default page(useConsolePost, ConsolePostTemplate)
