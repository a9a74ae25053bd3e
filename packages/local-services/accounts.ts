import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto'

export type ProviderId = 'password' | 'apple.com' | 'twitter.com'

type LinkedProvider = {
  providerId: ProviderId
  federatedId: string
  email?: string
  displayName?: string
  photoUrl?: string
}

export type Account = {
  uid: string
  email?: string
  emailVerified: boolean
  passwordHash?: string
  displayName?: string
  photoUrl?: string
  phoneNumber?: string
  providers: LinkedProvider[]
  claims: Record<string, unknown>
  createdAt: number
  lastLoginAt: number
  // Tokens issued before this second are void: the password or the address has changed since.
  validSince: number
}

type Viewer = { uid: string; claims: Record<string, unknown>; isAnonymous: boolean }

const uidLength = 28

export const demoUids = {
  fan: 'fan'.padEnd(uidLength, '0'),
  newFan: 'newFan'.padEnd(uidLength, '0'),
  member: 'owingMember'.padEnd(uidLength, '0'),
  trader: 'trader'.padEnd(uidLength, '0'),
  collector: 'collector'.padEnd(uidLength, '0'),
  artist: 'artist'.padEnd(uidLength, '0'),
  cardMember: 'cardMember'.padEnd(uidLength, '0'),
  konbiniMember: 'konbiniMember'.padEnd(uidLength, '0'),
}

/** The other artists, by the first part of their address. */
export const otherArtistUids = {
  mizuki: 'mizuki'.padEnd(uidLength, '0'),
  neon_parade: 'neonParade'.padEnd(uidLength, '0'),
  kuma_bakery: 'kuma'.padEnd(uidLength, '0'),
  ryo_kanzaki: 'kanzaki'.padEnd(uidLength, '0'),
  newcomer: 'newcomer'.padEnd(uidLength, '0'),
  yoru_radio: 'yoruRadio'.padEnd(uidLength, '0'),
  kaze_theater: 'kazeTheater'.padEnd(uidLength, '0'),
}

const hash = (password: string, salt: string) => scryptSync(password, salt, 32, { N: 1024 }).toString('hex')

function hashPassword(password: string) {
  const salt = randomBytes(8).toString('hex')
  return `${salt}:${hash(password, salt)}`
}

export function isPasswordOf(account: Account, password: string) {
  const [salt, stored] = account.passwordHash?.split(':') ?? []
  return !!salt && !!stored && timingSafeEqual(Buffer.from(stored), Buffer.from(hash(password, salt)))
}

export const accounts = new Map<string, Account>()

export function addAccount(fields: Partial<Account> = {}): Account {
  const now = Date.now()
  const account: Account = {
    uid: randomBytes(uidLength / 2).toString('hex'),
    emailVerified: false,
    providers: [],
    claims: {},
    createdAt: now,
    lastLoginAt: now,
    validSince: 0,
    ...fields,
  }
  accounts.set(account.uid, account)
  return account
}

export const isGuest = (account: Account) => account.providers.length === 0 && !account.email

export const findByEmail = (email: string) =>
  [...accounts.values()].find((account) => account.email === email.toLowerCase())

const emailProvider = (email: string): LinkedProvider => ({
  providerId: 'password',
  federatedId: email,
  email,
})

export function setCredentials(account: Account, email: string, password?: string) {
  account.email = email.toLowerCase()
  if (password !== undefined) account.passwordHash = hashPassword(password)
  if (account.passwordHash)
    account.providers = [
      ...account.providers.filter(({ providerId }) => providerId !== 'password'),
      emailProvider(account.email),
    ]
  account.validSince = Math.floor(Date.now() / 1000)
}

export function addPasswordAccount(email: string, password: string, fields: Partial<Account> = {}) {
  const account = addAccount(fields)
  setCredentials(account, email, password)
  // A new account has no older tokens; those of a named account outlive a restart of the services.
  account.validSince = 0
  return account
}

// Puts back the accounts that the README names. Everyone else is forgotten; names and pictures come from the demo world.
export function seedAccounts(organizationId: string) {
  accounts.clear()
  const add = (uid: string, email: string, claims = {}) =>
    addPasswordAccount(email, 'password1', { uid, claims, emailVerified: true })
  add(demoUids.fan, 'fan@example.com')
  add(demoUids.newFan, 'new@example.com')
  add(demoUids.member, 'member@example.com')
  add(demoUids.trader, 'trader@example.com')
  add(demoUids.collector, 'collector@example.com')
  add(demoUids.cardMember, 'card@example.com')
  add(demoUids.konbiniMember, 'konbini@example.com')
  for (const [name, uid] of Object.entries({ artist: demoUids.artist, ...otherArtistUids }))
    add(uid, `${name}@example.com`, { orgs: { [organizationId]: { artist: true } } })
}

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url')

export function issueToken(account: Account, provider: string) {
  const now = Math.floor(Date.now() / 1000)
  const claims = {
    ...account.claims,
    iss: 'local',
    sub: account.uid,
    user_id: account.uid,
    auth_time: Math.floor(account.lastLoginAt / 1000),
    iat: now,
    exp: now + 3600,
    ...(account.email && { email: account.email, email_verified: account.emailVerified }),
    ...(account.displayName && { name: account.displayName }),
    firebase: { identities: {}, sign_in_provider: provider },
  }
  return `${encode({ alg: 'none', typ: 'JWT' })}.${encode(claims)}.`
}

/** Whose token it is, whether or not it still counts. */
export function subjectOf(authorization = '') {
  try {
    return String(JSON.parse(Buffer.from(authorization.split('.')[1] ?? '', 'base64url').toString()).sub)
  } catch {
    return ''
  }
}

// Who sends a request, told by its `Authorization` header; null for a visitor, an unknown or an expired one.
export function readToken(authorization: string | undefined): Viewer | null {
  const payload = authorization?.replace(/^Bearer /i, '').split('.')[1]
  if (!payload) return null
  try {
    const token = JSON.parse(Buffer.from(payload, 'base64url').toString()) as Record<string, unknown>
    const account = accounts.get(String(token.sub))
    if (!account || Number(token.exp) * 1000 < Date.now() || Number(token.iat) < account.validSince)
      return null
    return { uid: account.uid, claims: token, isAnonymous: isGuest(account) }
  } catch {
    return null
  }
}
