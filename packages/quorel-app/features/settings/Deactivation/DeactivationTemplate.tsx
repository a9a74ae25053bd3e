import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import { SettingPageFrame } from '#/components/layout/SettingPageFrame'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { withoutHidden } from '#/shell/data/entries'
import { isNativeApp } from '#/shell/device/platform'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { routes } from '#/shell/navigation/routes'
import { DeactivationNoticeCard } from './DeactivationNoticeCard'

export function DeactivationTemplate() {
  const { t } = useTranslator('deactivation')
  return (
    <SettingPageFrame margin title={t('title')} parent={routes.AccountSetting}>
      <Stack sx={{ gap: 8, pt: 4, pb: 8 }}>
        <DeactivationCautions />
        <DeactivationAlternatives />
        <Button size="main" href={routes.DeactivationConfirm}>
          {t('proceedWithdrawalProcedure')}
        </Button>
      </Stack>
    </SettingPageFrame>
  )
}

function DeactivationCautions() {
  const { t } = useTranslator('deactivation')
  return (
    <Stack sx={{ gap: 4 }}>
      <Typography variant="body2">{t('note')}</Typography>
      {(['dataError', 'revertDataError'] as const).map((loss) => (
        <DeactivationNoticeCard
          key={loss}
          type="error"
          Icon={Icons.Error}
          title={t(`${loss}Title`)}
          description={t(`${loss}Description`)}
        />
      ))}
    </Stack>
  )
}

function DeactivationAlternatives() {
  const { t } = useTranslator('deactivation')
  const { thread, trade } = runtimeConfig.modules
  return (
    <Stack component="section" sx={{ gap: 4 }}>
      <Typography variant="h5" component="h2">
        {t('beforeWithdrawing')}
      </Typography>
      <DeactivationNoticeCard
        Icon={Icons.Notice}
        title={t('notificationTitle')}
        description={t('notificationDescription')}
        actions={withoutHidden([
          {
            text: t('changePushNotification'),
            address: routes.PushNotificationSettings,
            hidden: !isNativeApp(),
          },
          { text: t('changeEmailNotification'), address: routes.EmailNotificationSettings },
        ])}
      />
      {thread && (
        <DeactivationNoticeCard
          Icon={Icons.Thread}
          title={t('threadTitle')}
          description={t('threadDescription')}
          actions={[{ text: t('useCommunity'), address: helpPageUrl('thread') }]}
        />
      )}
      {trade && (
        <DeactivationNoticeCard
          Icon={Icons.Market}
          title={t('tradeTitle')}
          description={t('tradeDescription')}
          actions={[{ text: t('takeAdvantageTrading'), address: routes.MyTrade }]}
        />
      )}
    </Stack>
  )
}
