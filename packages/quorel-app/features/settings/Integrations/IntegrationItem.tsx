import { DialogButton, Icons, MenuListItem } from 'quorel-ui'
import { useState } from 'react'
import { CenteredDialog } from '#/components/overlays/CenteredDialog'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isNativeApp } from '#/shell/device/platform'
import { openLink } from '#/shell/navigation/openLink'
import { routes } from '#/shell/navigation/routes'

interface IntegrationItemProps {
  type: 'twitter'
  loading: boolean
  connected: boolean
  displayName: string
  /** It is the account's only way in. */
  isBound: boolean
  onConnect: () => unknown
  onDisConnect: () => Promise<unknown>
}

export function IntegrationItem(props: IntegrationItemProps) {
  const { type: provider, loading, connected, displayName, isBound, onConnect, onDisConnect } = props
  const { t } = useTranslator('integrations')
  const [dialog, setDialog] = useState<'link' | 'unlink'>()
  const close = () => setDialog(undefined)

  function choose() {
    if (connected) setDialog('unlink')
    else if (isNativeApp()) setDialog('link')
    else onConnect()
  }

  // X can't be linked inside the phone's web view.
  function linkInBrowser() {
    openLink(runtimeConfig.domain + routes.Integrations)
    close()
  }

  return (
    <>
      <MenuListItem
        divider
        bgcolor="grey.50"
        disabled={isBound || loading}
        onClick={choose}
        title={provider}
        subTitle={displayName || undefined}
        icon={<Icons.Twitter fontSize="medium" color={connected ? undefined : 'disabled'} />}
        primaryTypographyProps={{ variant: 'body1', sx: { textTransform: 'capitalize' } }}
        sx={{ minHeight: { xs: 64, md: 64 }, px: 5 }}
      />
      <CenteredDialog
        open={dialog === 'link'}
        onClose={close}
        title={t('connectDialogTitle', { provider })}
        content={t('connectDialogContent', { provider })}
        cancelText={t('cancel')}
        buttons={<DialogButton onClick={linkInBrowser}>{t('openBrowser')}</DialogButton>}
      />
      <CenteredDialog
        open={dialog === 'unlink'}
        onClose={close}
        title={t('disConnectDialogTitle')}
        content={t('disConnectDialogContent', { provider })}
        cancelText={t('cancel')}
        buttons={
          <DialogButton loading={loading} onClick={() => onDisConnect().then(close)}>
            {t('ok')}
          </DialogButton>
        }
      />
    </>
  )
}
