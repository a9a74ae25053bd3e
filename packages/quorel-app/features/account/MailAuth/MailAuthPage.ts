import { page } from '#/components/page'
import { MailAuthTemplate } from './MailAuthTemplate'
import { useMailAuth } from './useMailAuth'

export default page(useMailAuth, MailAuthTemplate)
