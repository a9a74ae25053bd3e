import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { DialogButton, InformationModal, TextLink } from 'quorel-ui'
import { useLoginGate } from '#/components/login/loginGate'
import { MembershipPlanCard } from '#/components/memberships/MembershipPlanCard'
import { WebOnlyMembershipNotice } from '#/components/memberships/WebOnlyMembershipNotice'
import type { ViewProps } from '#/components/page'
import { MembershipPersonalInfoNotice } from '#/components/personalInfo/MembershipPersonalInfoNotice'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isMembershipNamedAfterApp } from '#/shell/config/tenantTraits'
import { findProductByPlanId } from '#/shell/data/memberships'
import { isNativeApp } from '#/shell/device/platform'
import { generatePath, routes } from '#/shell/navigation/routes'
import { MembershipPage } from '../MembershipPage'
import { MembershipCloseBar, MembershipPageHeader, MembershipPageSkeleton } from './MembershipPageHeader'
import { activeProductOf, type MembershipArtist } from './planActions'
import type { useArtistMembership } from './useArtistMembership'

type Props = ViewProps<typeof useArtistMembership>

export function ArtistMembershipTemplate(props: Props) {
  const { t } = useTranslator('artistMembership')
  const { artistId, page, webOnlyHost, owesInformation } = props.state
  return (
    <MembershipPage artistId={artistId} artistName={page.data?.displayName} safeArea={{ pt: 0 }}>
      <MembershipCloseBar artistId={artistId} />
      <PageState of={page} placeholder={<MembershipPageSkeleton />}>
        {(artist) => (
          <>
            <MembershipPageHeader imageUri={artist.avatar?.mediumUri} />
            <Stack sx={{ position: 'relative', gap: 5, mt: -8, px: 5, pb: 8 }}>
              <Stack sx={{ gap: 3, textAlign: 'center', textWrap: 'balance' }}>
                <Typography variant="h1" sx={{ overflowWrap: 'anywhere' }}>
                  {isMembershipNamedAfterApp() ? runtimeConfig.appName : artist.displayName}
                </Typography>
                <Typography variant="body2">
                  {t('memberDesc', { displayName: artist.displayName })}
                </Typography>
                {isNativeApp() && !webOnlyHost && <MembershipJoinedLink artistId={artistId} />}
              </Stack>
              {owesInformation && <MembershipPersonalInfoNotice visibleLink />}
              {webOnlyHost ? (
                <>
                  <WebOnlyMembershipNotice
                    title={t('cannotOpen')}
                    hint={t('searchBrowser')}
                    host={webOnlyHost}
                  />
                  <MembershipJoinedLink artistId={artistId} />
                </>
              ) : (
                <PlanCards {...props} artist={artist} />
              )}
            </Stack>
          </>
        )}
      </PageState>
      <KonbiniUpgradeNotice {...props} />
    </MembershipPage>
  )
}

function PlanCards({ artist, state, onPressPlan }: Props & { artist: MembershipArtist }) {
  const { handleLoginModal } = useLoginGate()
  const { patron } = artist
  return artist.subscription?.products?.map((product) => (
    <MembershipPlanCard
      key={product.productId}
      product={product}
      activeProduct={activeProductOf(artist)}
      downgradeProduct={findProductByPlanId(artist, patron?.subscription?.downgradePlanId)}
      expiredAt={state.expiredAt}
      pendingPurchasePatron={artist.pendingPurchasePatron}
      patronType={patron?.type}
      store={patron?.iapSubscription?.store}
      loading={product.plans?.some(({ planId }) => planId === state.previewedPlanId)}
      onClickButton={(event, plan) => handleLoginModal(() => onPressPlan(product, plan))(event)}
    />
  ))
}

function MembershipJoinedLink({ artistId }: { artistId: string }) {
  const { t } = useTranslator('artistMembership')
  return (
    <Typography variant="caption" component="p" align="center">
      {t('joinedText')}
      <TextLink href={generatePath(routes.ArtistTop, { artistId })} variant="inherit" color="primary">
        {t('here')}
      </TextLink>
    </Typography>
  )
}

function KonbiniUpgradeNotice({ state: { konbiniNotice, expiredAt }, onCloseKonbiniNotice }: Props) {
  const { t } = useTranslator('artistMembership')
  return (
    <InformationModal
      open={konbiniNotice.open}
      onClose={onCloseKonbiniNotice}
      title={t('konbiniUpgradeConfirm')}
      content={`${t('konbiniUpgradeConfirmContent')}\n\n${t('nextUpdatedAt', { date: expiredAt })}`}
      buttons={
        <>
          <DialogButton href={konbiniNotice.href}>{t('changePaymentMethod')}</DialogButton>
          <DialogButton variant="outlined" onClick={onCloseKonbiniNotice}>
            {t('frame:close')}
          </DialogButton>
        </>
      }
    />
  )
}
