import { useQuery } from '@apollo/client/react'
import { NftTokenStatus } from '#/api/enumerations/owned-items'
import { ownedItemPath } from '#/components/items/itemPaths'
import { createPageHook } from '#/components/page'
import { useWalletConnection } from '#/components/wallet/useWalletConnection'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { freshlyAsked } from '#/shell/data/freshlyAsked'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { nftState } from '../nftState'
import { MintItemNftDocument, NftTokenDocument, type NftTokenQuery } from './OwnedItemNftItemDetail.generated'

function toDetail({ user, portfolio }: NftTokenQuery, serialId: string) {
  const serial = portfolio?.serials?.find((entry) => entry.serialId === serialId)
  const chain = portfolio?.item?.nft?.chains?.[0]
  const status = nftState(serial)
  return {
    item: {
      title: portfolio?.item?.title,
      royalty: chain?.royalty,
      chainName: chain?.chainName,
      serialNumber: serial?.formattedSerialNumber,
      tokenId: serial?.tokenId,
    },
    nftToken: serial?.nftToken,
    status,
    nftActive: status === NftTokenStatus.Completed,
    isConnect: !!user?.cryptoWallet?.address,
  }
}

export type NftDetail = ReturnType<typeof toDetail>

const hasFailed = (token: { status: NftTokenStatus | null } | null) => token?.status === NftTokenStatus.Failed

export const useOwnedItemNftItemDetail = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { itemId = '', serialId = '' } = router.query
  const { t } = useTranslator('nftItemDetail')
  const { showMessage, showError } = useMessage()

  const query = useQuery(NftTokenDocument, { variables: { id: itemId }, ...freshlyAsked })
  const detail = useLoaded(query, (data) => data.portfolio && toDetail(data, serialId))
  const wallet = useWalletConnection({
    isArtist: false,
    refetch: query.refetch,
    connectedText: t('connected'),
  })

  const { charge, busy } = useCharge(MintItemNftDocument, {
    keyed: false,
    next: ownedItemPath({ id: itemId }),
    terse: true,
    async recover(_, ask) {
      const { nftToken } = toDetail(await ask(NftTokenDocument, { id: itemId }), serialId)
      return nftToken && { mintItemNft: nftToken }
    },
    elsewhere: ({ mintItemNft }) => ({ text: t(hasFailed(mintItemNft) ? 'issueFailed' : 'issued') }),
  })

  return {
    state: { itemId, detail, wallet, issuing: busy },
    actions: {
      async onIssueNft() {
        const result = await charge({ inputs: { itemId, serialId } }, ({ mintItemNft }) => {
          if (!hasFailed(mintItemNft)) {
            showMessage(t('issued'))
            return router.push(ownedItemPath({ id: itemId }))
          }
          // A token that is found after a lost answer may have failed meanwhile.
          showError(t('issueFailed'))
          return query.refetch()
        })
        showChargeFailure(result)
      },
    },
  }
})
