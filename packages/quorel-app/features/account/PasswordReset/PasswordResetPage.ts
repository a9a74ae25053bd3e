import { page } from '#/components/page'
import { PasswordResetTemplate } from './PasswordResetTemplate'
import { usePasswordReset } from './usePasswordReset'

export default page(usePasswordReset, PasswordResetTemplate)
