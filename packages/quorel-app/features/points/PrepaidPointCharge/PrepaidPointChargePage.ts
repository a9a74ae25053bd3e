import { page } from '#/components/page'
import { PrepaidPointChargeTemplate } from './PrepaidPointChargeTemplate'
import { usePrepaidPointCharge } from './usePrepaidPointCharge'

export default page(usePrepaidPointCharge, PrepaidPointChargeTemplate)
