import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { CautionText, TextLink } from 'quorel-ui'
import { useState } from 'react'
import { SettingPageFrame } from '#/components/layout/SettingPageFrame'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { ScrollableTabs } from '#/components/tabs/ScrollableTabs'
import { RichText } from '#/i18n/RichText'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { bootSupportChat, showSupportChat } from '#/shell/services/supportChat'
import { useCurrentUser } from '#/shell/session/session'
import { DeliveryItemCard } from './DeliveryItemCard'
import type { Delivery } from './deliveries'
import { ApplyDialog, NoAddressDialog } from './deliveryDialogs'
import { ShippingInfoCard } from './ShippingInfoCard'
import type { useDeliveryManagement } from './useDeliveryManagement'

export function DeliveryManagementTemplate({
  state,
  onChangeTab,
  onApply,
  onSendVerificationSMS,
}: ViewProps<typeof useDeliveryManagement>) {
  const { t } = useTranslator('deliveryManagement')
  const [chosen, setChosen] = useState<Delivery>()
  const close = () => setChosen(undefined)
  const address = state.user?.address?.shortAddress

  return (
    <SettingPageFrame title={t('title')} parent={routes.Management}>
      <Stack sx={{ gap: 4, px: 5, py: 4 }}>
        <SupportNotice />
        <ShippingInfoCard
          user={state.user}
          sending={state.sendingVerification}
          onVerify={onSendVerificationSMS}
        />
      </Stack>
      <ScrollableTabs
        labels={[t('unapplied'), t('applied')]}
        value={state.tab}
        onChange={onChangeTab}
        disableAnimateTransitions
      >
        {state.lists.map(({ items, paging }, index) => (
          <Stack key={index} sx={{ p: 5 }}>
            <InfiniteList
              {...paging}
              nodes={items.map((delivery) => (
                <DeliveryItemCard key={delivery.id} delivery={delivery} onApply={setChosen} />
              ))}
              componentProps={{ spacing: 5 }}
              emptyMessage={t('deliveryEmpty')}
              loadingComponent={
                <Repeated times={2} spacing={5}>
                  <Skeleton variant="rounded" height={220} />
                </Repeated>
              }
            />
          </Stack>
        ))}
      </ScrollableTabs>
      <ApplyDialog
        open={!!chosen && !!address}
        address={address}
        busy={state.merchItemDeliveryApplying}
        onApply={async () => chosen && (await onApply(chosen)) && close()}
        onClose={close}
      />
      <NoAddressDialog open={!!chosen && !address} onClose={close} />
    </SettingPageFrame>
  )
}

function SupportNotice() {
  const { t } = useTranslator('deliveryManagement')
  const { user } = useCurrentUser()
  function askSupport() {
    bootSupportChat(user)
    showSupportChat()
  }
  const linkTag = (
    <TextLink
      component="button"
      type="button"
      variant="inherit"
      color="primary"
      onClick={askSupport}
      sx={{ verticalAlign: 'baseline' }}
    />
  )
  return (
    <CautionText type="info" sx={{ p: 3, borderRadius: 1, bgcolor: 'grey.50' }}>
      <RichText text={t('deliveryInfo')} components={{ linkTag }} />
    </CautionText>
  )
}
