import { useRef } from 'react'
import { useEmailVerification } from '#/components/credentials/useEmailVerification'
import type { BeforePublish } from '#/shell/session/authOperations'
import { useAuth } from '#/shell/session/useAuth'

type NewAccount = {
  email: string
  password: string
  code: string
  create: () => Promise<unknown>
  before: BeforePublish
}

/** Creates an account once the mailed code has proven its address, and signs in. */
export function useAccountCreation() {
  const { loginWithEmail } = useAuth()
  const { sendCode, checkCode } = useEmailVerification()
  const created = useRef(false)

  async function createAccount({ email, password, code, create, before }: NewAccount) {
    let refusal: unknown
    if (!created.current) {
      await checkCode(email, code)
      try {
        await create()
        created.current = true
      } catch (error) {
        refusal = error
      }
    }
    // The account may be there although its answer was lost: then the service calls the address taken.
    await loginWithEmail(email, password, before).catch((error) => {
      throw refusal ?? error
    })
  }

  return { sendCode, createAccount }
}
