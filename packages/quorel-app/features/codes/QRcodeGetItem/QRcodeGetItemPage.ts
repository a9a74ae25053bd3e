import { page } from '#/components/page'
import { QRcodeGetItemTemplate } from './QRcodeGetItemTemplate'
import { useQRcodeGetItem } from './useQRcodeGetItem'

export default page(useQRcodeGetItem, QRcodeGetItemTemplate)
