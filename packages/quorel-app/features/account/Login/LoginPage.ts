import { page } from '#/components/page'
import { LoginTemplate } from './LoginTemplate'
import { useLogin } from './useLogin'

export default page(useLogin, LoginTemplate)
