import { page } from '#/components/page'
import { ConsolePostCategoriesTemplate } from './ConsolePostCategoriesTemplate'
import { useConsolePostCategories } from './useConsolePostCategories'

export default page(useConsolePostCategories, ConsolePostCategoriesTemplate)
