import { page } from '#/components/page'
import { ConsoleLotteryManagementsTemplate } from './ConsoleLotteryManagementsTemplate'
import { useConsoleLotteryManagements } from './useConsoleLotteryManagements'

export default page(useConsoleLotteryManagements, ConsoleLotteryManagementsTemplate)
