import { refusal, words } from '../failures.ts'
import { addToken, tokenIdOf, tokenOf } from '../nftTokens.ts'
import type { Resolvers } from '../types.ts'
import { serialsOf } from './holdings.ts'
import { missing, requireUser } from './shared.ts'

export const nfts: Resolvers = {
  Mutation: {
    mintItemNft(_, { inputs: { itemId, serialId } }, context) {
      const { store, switches } = context
      const user = requireUser(context)
      const address = user.cryptoWallet?.address
      if (!address)
        throw refusal(
          'WALLET_REQUIRED',
          words('NFTの発行にはウォレットの連携が必要です。', 'Connect a wallet to issue an NFT.'),
        )
      const serial = serialsOf(store, itemId, user.id).find(({ id }) => id === serialId)
      if (!serial) throw missing('Serial')
      if (!tokenIdOf(serial, store))
        throw refusal(
          'NO_TOKEN_ID',
          words('このシリアルはまだNFTを発行できません。', 'No NFT can be issued for this serial yet.'),
        )
      if (tokenOf(serial, store))
        throw refusal(
          'ALREADY_MINTED',
          words(
            'このシリアルのNFTは発行申請済みです。',
            'The NFT of this serial has already been requested.',
          ),
        )
      const { fails = false, seconds = 5 } = switches.nextMint()
      return addToken(serial, store, { address, fails, dueAt: Date.now() + seconds * 1000 })
    },
  },
}
