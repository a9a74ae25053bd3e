/*
 * Connects a crypto wallet to a user or an artist by having its holder sign a message. The first
 * step stores a one-time message with a random nonce; the second checks that message's state and
 * then the signature, and only then writes the wallet to the owner. Both steps refuse an owner who
 * already has one. The stored token, found by the owner's type and id, is what links the two
 * calls.
 */
import { randomBytes } from 'node:crypto'
import type { Hex } from 'viem'
import { failure, refusal, words } from '../failures.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { requireUser } from './shared.ts'

type Owner = Row<'User'> | Row<'Artist'>
type Kind = NonNullable<Row<'WalletAuthToken'>['walletType']>
type Proof = { publicAddress: string; signature: string }

/**
 * Ten minutes in milliseconds.
 */
const validFor = 10 * 60_000

// An account's wallet as a user and as an artist are two.
const tokenIdOf = ({ __typename, id }: Owner) => `${__typename} ${id}`

function requireNoWallet(owner: Owner) {
  if (owner.cryptoWallet)
    throw refusal(
      'ALREADY_EXISTS',
      words('ウォレットはすでに連携されています。', 'A wallet is already connected.'),
    )
}

function issueMessage(owner: Owner, walletType: Kind, { store }: Context) {
  requireNoWallet(owner)
  const nonce = randomBytes(16).toString('hex')
  const authToken = store.insert('WalletAuthToken', {
    id: tokenIdOf(owner),
    signatureMessage: `Quorelにこのウォレットを連携します。\nnonce: ${nonce}`,
    nonce,
    used: false,
    createdAt: Date.now(),
    expiredAt: Date.now() + validFor,
    walletType,
  })
  // This pending wallet is only the answer; the owner's own record stays empty until the signature
  // is accepted.
  return { address: null, connectedAt: null, status: 'pending', walletType, authToken }
}

/**
 * A signature or address that viem cannot process counts as not signed, so it ends in the same
 * refusal as a wrong one.
 */
async function isSignedBy({ publicAddress, signature }: Proof, message: string) {
  const { verifyMessage } = await import('viem/utils')
  return verifyMessage({ address: publicAddress as Hex, signature: signature as Hex, message }).catch(
    () => false,
  )
}

async function authorize(owner: Owner, proof: Proof, { store }: Context) {
  requireNoWallet(owner)
  const authToken = store.get('WalletAuthToken', tokenIdOf(owner))
  // A token without an expiry time counts as expired.
  if (!authToken?.signatureMessage || authToken.used || (authToken.expiredAt ?? 0) < Date.now())
    throw refusal(
      'INVALID_AUTH_TOKEN',
      words(
        '認証メッセージの有効期限が切れました。もう一度お試しください。',
        'The message to sign has expired. Please try again.',
      ),
    )
  // Set before the wait below, so a second call with the same message is refused meanwhile. A
  // wrong signature spends the message too, and a new one must be requested.
  authToken.used = true
  if (!(await isSignedBy(proof, authToken.signatureMessage)))
    throw refusal(
      'INVALID_SIGNATURE',
      words('署名を確認できませんでした。', 'The signature could not be verified.'),
    )
  // Another message may have been answered meanwhile.
  requireNoWallet(owner)
  owner.cryptoWallet = {
    address: proof.publicAddress,
    walletType: authToken.walletType,
    connectedAt: Date.now(),
    status: 'connected',
    authToken,
  }
  return owner.cryptoWallet
}

export const wallets: Resolvers = {
  Mutation: {
    generateWalletSignatureMessage: (_, { inputs }, context) =>
      issueMessage(requireUser(context), inputs.cryptoWalletType, context),
    artistGenerateWalletSignatureMessage: (_, { inputs }, context) =>
      issueMessage(currentArtist(context), inputs.cryptoWalletType, context),
    authorizeWallet: (_, { inputs }, context) => authorize(requireUser(context), inputs, context),
    artistAuthorizeWallet: (_, { inputs }, context) => authorize(currentArtist(context), inputs, context),
  },

  Artist: {
    // Other viewers get an error, while the artist without a wallet gets null.
    cryptoWallet(artist, _, { viewer }) {
      if (artist.id !== viewer.id) throw failure('Not yours.', { code: 'FORBIDDEN' })
      return artist.cryptoWallet ?? null
    },
  },
}
