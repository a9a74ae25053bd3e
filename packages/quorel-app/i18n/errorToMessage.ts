import { isCardRefusal, type ServiceFailure, serviceFailure } from '#/shell/data/serviceFailure'
import { toChunkLoadError } from '#/shell/navigation/loadUnit'
import { reportError } from '#/shell/services/crashReporting'
import { japanese } from './japanese'
import type { TextOptions, Texts } from './lookup'
import { isOwnText, type Translate } from './translations'

const keysAt = (...path: string[]) =>
  Object.keys(path.reduce<Texts>((texts, key) => texts[key] as Texts, japanese))

const identityCodes = keysAt('firebase', 'auth', 'errors')
const walletProviderCodes = keysAt('ethRpc', 'errors')
const walletLibraryCodes = keysAt('ethers', 'errors')
const nativeSignInMessages = keysAt('firebaseCapacitorAuth', 'errors')

/** A text or the key of one, and the place under which the failure is reported. */
interface Answer {
  text?: string
  key?: string
  place?: string
}

const isLostCode = (error: unknown) =>
  (toChunkLoadError(error) as Partial<Error> | null)?.name === 'ChunkLoadError'

const unknown = { key: 'otherErrorMessage' }

// The first rule that answers wins.
const rules: ((failure: ServiceFailure, error: unknown) => Answer | false | undefined)[] = [
  (failure) => isCardRefusal(failure) && { key: 'cardError' },
  ({ userMessage }) => userMessage !== undefined && { text: userMessage },
  // A button has no field that could show it.
  ({ details: [detail] }) => !!detail?.message && { text: detail.message },
  ({ code }) => identityCodes.includes(`${code}`) && { key: `firebase:auth.errors.${code}` },
  ({ code }) =>
    walletProviderCodes.includes(`${code}`) && { key: `ethRpc:errors.${code}`, place: 'useMessageEthRpc' },
  ({ message }) => {
    const code = walletLibraryCodes.find((code) => message.includes(code))
    return code !== undefined && { key: `ethers:errors.${code}`, place: 'useMessageEthers' }
  },
  ({ message }) =>
    nativeSignInMessages.includes(message) && { key: `firebaseCapacitorAuth:errors.${message}` },
  ({ unanswered }, error) =>
    (unanswered || isLostCode(error)) && { key: 'firebase:auth.errors.auth/network-request-failed' },
  ({ code }) => `${code}`.startsWith('storage/') && { key: 'common:interruptedUpload' },
  ({ fromService, message }) =>
    (fromService || /unexpected/i.test(message)) && { ...unknown, place: 'useMessageOther' },
  // Those of libraries are for developers.
  ({ message }) => isOwnText(message) && { text: message },
]

/** What the user reads about a failure. */
export function errorToMessage(t: Translate<'firebase'>, error: unknown, options?: TextOptions): string {
  if (typeof error === 'string' && error) return error
  const failure = serviceFailure(error)
  let answer: Answer = unknown
  for (const rule of rules) {
    const found = rule(failure, error)
    if (!found) continue
    answer = found
    break
  }
  if (answer.place) reportError(error, answer.place)
  return answer.text ?? t(answer.key as string, options)
}
