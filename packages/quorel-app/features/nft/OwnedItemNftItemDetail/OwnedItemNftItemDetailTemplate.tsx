import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { CenteredLoading } from '#/components/states/CenteredLoading'
import { FailureLine } from '#/components/states/FailureLine'
import { PageState } from '#/components/states/PageState'
import { WalletConnectNotice } from '#/components/wallet/WalletConnectNotice'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { NftIssueBar } from './NftIssueBar'
import { NftItemDetailTable } from './NftItemDetailTable'
import type { useOwnedItemNftItemDetail } from './useOwnedItemNftItemDetail'

export function OwnedItemNftItemDetailTemplate({
  state,
  onIssueNft,
}: ViewProps<typeof useOwnedItemNftItemDetail>) {
  const { t } = useTranslator('nftItemDetail')
  const { itemId, detail, wallet, issuing } = state
  const shown = wallet.inAppWalletLoading ? undefined : detail.data
  return (
    <BaseLayout
      margin
      header={{ back: true, defaultBackPage: generatePath(routes.OwnedItemNftItems, { itemId }) }}
      customNavigation={
        shown && (
          <NftIssueBar
            status={shown.status}
            tokenDetailUri={shown.nftToken?.tokenDetailUri}
            isConnect={shown.isConnect}
            loading={issuing}
            onIssueNft={onIssueNft}
          />
        )
      }
    >
      <PageMeta />
      <PageState of={detail}>
        {shown ? (
          <Stack useFlexGap spacing={5} sx={{ pt: 2, pb: 6 }}>
            {!shown.isConnect && (
              <WalletConnectNotice
                connection={wallet}
                text={t('walletConnectDescription')}
                buttonText={t('connect')}
              />
            )}
            <NftItemTitle nftActive={shown.nftActive} title={shown.item.title} />
            <NftItemDetailTable {...shown} />
          </Stack>
        ) : (
          <>
            <FailureLine error={wallet.error} />
            <CenteredLoading />
          </>
        )}
      </PageState>
    </BaseLayout>
  )
}

const NftItemTitle = ({ nftActive, title }: { nftActive: boolean; title?: string | null }) => (
  <Stack direction="row" sx={{ gap: 2, alignItems: 'center' }}>
    {nftActive && <Icons.Nft filledColor titleAccess="NFT" />}
    <Typography variant="h3" component="h1">
      {title}
    </Typography>
  </Stack>
)
