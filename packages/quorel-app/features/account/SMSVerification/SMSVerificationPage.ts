import { page } from '#/components/page'
import { SmsVerificationTemplate } from './SmsVerificationTemplate'
import { useSmsVerification } from './useSmsVerification'

export default page(useSmsVerification, SmsVerificationTemplate)
