import { page } from '#/components/page'
import { ConsoleHomeTemplate } from './ConsoleHomeTemplate'
import { useConsoleHome } from './useConsoleHome'

export default page(useConsoleHome, ConsoleHomeTemplate)
