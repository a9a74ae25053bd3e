import { page } from '#/components/page'
import { SerialNumberSelectTemplate } from './SerialNumberSelectTemplate'
import { useTradeRequestWizard } from './useTradeRequestWizard'

export default page(useTradeRequestWizard, SerialNumberSelectTemplate)
