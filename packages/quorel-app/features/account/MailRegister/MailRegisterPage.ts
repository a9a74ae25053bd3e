import { page } from '#/components/page'
import { MailRegisterTemplate } from './MailRegisterTemplate'
import { useMailRegister } from './useMailRegister'

export default page(useMailRegister, MailRegisterTemplate)
