import { page } from '#/components/page'
import { PasswordResetSendTemplate } from './PasswordResetSendTemplate'
import { usePasswordResetSend } from './usePasswordResetSend'

export default page(usePasswordResetSend, PasswordResetSendTemplate)
