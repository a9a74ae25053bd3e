import { page } from '#/components/page'
import { QRcodeGetItemMultiTemplate } from './QRcodeGetItemMultiTemplate'
import { useQRcodeGetItemMulti } from './useQRcodeGetItemMulti'

export default page(useQRcodeGetItemMulti, QRcodeGetItemMultiTemplate)
