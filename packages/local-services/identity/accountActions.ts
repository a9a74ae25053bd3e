import { randomBytes } from 'node:crypto'
import {
  type Account,
  accounts,
  addAccount,
  addPasswordAccount,
  findByEmail,
  isPasswordOf,
  issueToken,
  type ProviderId,
  readToken,
  setCredentials,
} from '../accounts.ts'
import { findSocialAccount, photoOf, profileOf } from './socialAccounts.ts'

type Input = {
  idToken?: string
  email?: string
  password?: string
  displayName?: string
  photoUrl?: string
  deleteProvider?: string[]
  requestType?: string
  oobCode?: string
  newPassword?: string
  postBody?: string
  requestUri?: string
  autoCreate?: boolean
}

export type Mail = { email: string; code: string; link: string }

const shortestPassword = 6

export function refuse(message: string): never {
  throw new Refusal(message)
}

export class Refusal extends Error {}

function holderOf({ idToken }: Input): Account {
  const viewer = readToken(idToken)
  return (viewer && accounts.get(viewer.uid)) ?? refuse('TOKEN_EXPIRED')
}

function checkPassword(password = '') {
  if (password.length < shortestPassword) refuse('WEAK_PASSWORD : Password should be at least 6 characters')
  return password
}

function checkFreeEmail(email = '', owner?: Account) {
  if (!email.includes('@')) refuse('INVALID_EMAIL')
  const other = findByEmail(email)
  if (other && other !== owner) refuse('EMAIL_EXISTS')
  return email
}

// The refresh token says who it belongs to, so a page stays signed in when the services start anew.
function issueTokens(account: Account, provider: string) {
  const refreshToken = Buffer.from(
    JSON.stringify({ uid: account.uid, provider, since: account.validSince }),
  ).toString('base64url')
  return { idToken: issueToken(account, provider), refreshToken, expiresIn: '3600', localId: account.uid }
}

function signIn(account: Account, provider: string) {
  account.lastLoginAt = Date.now()
  const { email, displayName, photoUrl } = account
  return { ...issueTokens(account, provider), email, displayName, photoUrl, registered: true }
}

const describeProviders = (account: Account) =>
  account.providers.map((provider) => ({ ...provider, rawId: provider.federatedId }))

const describe = (account: Account) => ({
  localId: account.uid,
  email: account.email,
  emailVerified: account.emailVerified,
  displayName: account.displayName,
  photoUrl: account.photoUrl,
  phoneNumber: account.phoneNumber,
  passwordHash: account.passwordHash && 'set',
  providerUserInfo: describeProviders(account),
  createdAt: String(account.createdAt),
  lastLoginAt: String(account.lastLoginAt),
})

function signInWithProvider(input: Input) {
  const body = new URLSearchParams(input.postBody)
  const providerId = body.get('providerId') as ProviderId
  const token = body.get('access_token') ?? body.get('id_token')
  const person = findSocialAccount(providerId, token) ?? refuse('INVALID_IDP_RESPONSE : Unknown account')
  const isTheirs = (account: Account) =>
    account.providers.some((linked) => linked.providerId === providerId && linked.federatedId === person.id)
  const known = [...accounts.values()].find(isTheirs)
  const holder = input.idToken ? holderOf(input) : undefined

  if (holder && known && known !== holder) refuse('FEDERATED_USER_ID_ALREADY_LINKED')
  if (!known && input.autoCreate === false) refuse('USER_NOT_FOUND')
  if (!holder && !known && person.email && findByEmail(person.email))
    return { needConfirmation: true, email: person.email, providerId }

  const account =
    holder ??
    known ??
    addAccount({
      email: person.email,
      emailVerified: !!person.email,
      displayName: person.name,
      photoUrl: photoOf(person),
    })
  if (!known)
    account.providers.push({
      providerId,
      federatedId: person.id,
      email: person.email,
      displayName: person.name,
      photoUrl: photoOf(person),
    })
  return {
    ...signIn(account, providerId),
    providerId,
    federatedId: person.id,
    isNewUser: !known && !holder,
    screenName: person.screenName,
    rawUserInfo: JSON.stringify(profileOf(person)),
    ...(providerId === 'twitter.com'
      ? { oauthAccessToken: person.id, oauthTokenSecret: `${person.id}-secret` }
      : { oauthIdToken: person.id }),
  }
}

export function createAccountActions(
  resetCodes: Map<string, string>,
  sendMail: (mail: Omit<Mail, 'link'>) => void,
) {
  const actions: Record<string, (input: Input) => object> = {
    signUp(input) {
      if (!input.email) return signIn(addAccount(), 'anonymous')
      if (!input.idToken) {
        const email = checkFreeEmail(input.email)
        return signIn(addPasswordAccount(email, checkPassword(input.password)), 'password')
      }
      const account = holderOf(input)
      setCredentials(account, checkFreeEmail(input.email, account), checkPassword(input.password))
      return signIn(account, 'password')
    },
    signInWithPassword({ email = '', password = '' }) {
      const account = findByEmail(email)
      if (!account || !isPasswordOf(account, password)) refuse('INVALID_LOGIN_CREDENTIALS')
      return signIn(account, 'password')
    },
    signInWithIdp: signInWithProvider,
    lookup: (input) => ({ users: [describe(holderOf(input))] }),
    update(input) {
      const account = holderOf(input)
      if (input.email) {
        setCredentials(account, checkFreeEmail(input.email, account))
        account.emailVerified = false
      }
      if (input.password) setCredentials(account, account.email ?? '', checkPassword(input.password))
      if (input.displayName !== undefined) account.displayName = input.displayName
      if (input.photoUrl !== undefined) account.photoUrl = input.photoUrl
      const removed = input.deleteProvider ?? []
      account.providers = account.providers.filter(({ providerId }) => !removed.includes(providerId))
      if (removed.includes('password')) account.passwordHash = undefined
      return {
        ...describe(account),
        ...issueTokens(account, account.providers[0]?.providerId ?? 'anonymous'),
      }
    },
    sendOobCode({ email = '' }) {
      // An unknown address gets the same answer, so that nobody can ask who has an account.
      if (findByEmail(email)) {
        const code = randomBytes(12).toString('hex')
        resetCodes.set(code, email)
        sendMail({ email, code })
      }
      return { email }
    },
    resetPassword({ oobCode = '', newPassword }) {
      const email = resetCodes.get(oobCode)
      const account = email && findByEmail(email)
      if (!account) refuse('INVALID_OOB_CODE')
      if (newPassword !== undefined) {
        setCredentials(account, email, checkPassword(newPassword))
        resetCodes.delete(oobCode)
      }
      return { email, requestType: 'PASSWORD_RESET' }
    },
    delete(input) {
      accounts.delete(holderOf(input).uid)
      return {}
    },
  }
  return actions
}

export function refreshTokens(refreshToken: string | null) {
  let held: { uid?: string; provider?: string; since?: number } = {}
  try {
    held = JSON.parse(Buffer.from(refreshToken ?? '', 'base64url').toString())
  } catch {
    refuse('INVALID_REFRESH_TOKEN')
  }
  const account = accounts.get(held.uid ?? '') ?? refuse('USER_NOT_FOUND')
  if ((held.since ?? 0) < account.validSince) refuse('TOKEN_EXPIRED')
  const { idToken, refreshToken: next, expiresIn, localId } = issueTokens(account, held.provider ?? '')
  return {
    access_token: idToken,
    id_token: idToken,
    refresh_token: next,
    expires_in: expiresIn,
    user_id: localId,
  }
}
