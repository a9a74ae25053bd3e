import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import type { CryptoWalletType } from '#/api/enumerations/users'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { signWalletMessage, type WalletSigner } from '#/shell/wallet/walletSigner'
import { ArtistCryptoWalletDocument, type ArtistCryptoWalletQuery } from './consoleWallet.generated'
import {
  AuthorizeArtistWalletDocument,
  AuthorizeWalletDocument,
  type AuthorizeWalletMutationVariables,
  GenerateArtistCustodyWalletSignatureMessageDocument,
  GenerateArtistWalletSignatureMessageDocument,
  type GenerateArtistWalletSignatureMessageMutation,
  GenerateCustodyWalletSignatureMessageDocument,
  GenerateWalletSignatureMessageDocument,
  type GenerateWalletSignatureMessageMutation,
  UserCryptoWalletDocument,
  type UserCryptoWalletQuery,
} from './walletAuthorization.generated'

export type WalletRole = 'user' | 'artist'

type NoVariables = Record<string, never>
type MessageAnswer = Partial<
  GenerateWalletSignatureMessageMutation & GenerateArtistWalletSignatureMessageMutation
>
type OwnerAnswer = Partial<UserCryptoWalletQuery & ArtistCryptoWalletQuery>

interface Documents {
  message: Record<CryptoWalletType, TypedDocumentNode<MessageAnswer, NoVariables>>
  authorize: TypedDocumentNode<unknown, AuthorizeWalletMutationVariables>
  owner: TypedDocumentNode<OwnerAnswer, NoVariables>
}

export const walletDocuments: Record<WalletRole, Documents> = {
  user: {
    message: {
      metamask: GenerateWalletSignatureMessageDocument,
      web3auth: GenerateCustodyWalletSignatureMessageDocument,
    },
    authorize: AuthorizeWalletDocument,
    owner: UserCryptoWalletDocument,
  },
  artist: {
    message: {
      metamask: GenerateArtistWalletSignatureMessageDocument,
      web3auth: GenerateArtistCustodyWalletSignatureMessageDocument,
    },
    authorize: AuthorizeArtistWalletDocument,
    owner: ArtistCryptoWalletDocument,
  },
}

/** Binds a signer's address for good, and says `success` when the service has. What fails before the signature is sent rejects. */
export function useWalletAuthorization(role: WalletRole) {
  const client = useApolloClient()
  const { t } = useTranslator('wallet')
  const { showMessage } = useMessage()
  const documents = walletDocuments[role]
  const { charge } = useCharge(documents.authorize, {
    keyed: false,
    recover: async ({ inputs }, ask) =>
      (await ask(documents.owner))[role]?.cryptoWallet?.address?.toLowerCase() ===
      inputs.publicAddress.toLowerCase(),
  })

  return async (kind: CryptoWalletType, signer: WalletSigner, success: string) => {
    const { data } = await client.mutate({ mutation: documents.message[kind], fetchPolicy: 'no-cache' })
    const issued = data?.generateWalletSignatureMessage ?? data?.artistGenerateWalletSignatureMessage
    const message = issued?.authToken?.signatureMessage
    if (!message) throw new Error(t('signatureError'))
    const inputs = { publicAddress: signer.address, signature: await signWalletMessage(signer, message) }
    showChargeFailure(await charge({ inputs }, () => showMessage(success)))
  }
}
