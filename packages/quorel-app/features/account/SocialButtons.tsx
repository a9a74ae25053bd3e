import Stack from '@mui/material/Stack'
import { Divider, IconButton } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isSocialSignInHidden, isTwitterIntegrationHidden } from '#/shell/config/tenantTraits'
import { currentPlatform } from '#/shell/device/platform'

type SocialButtonsProps = { namespace: 'login' | 'signUp'; onApple: () => void; onTwitter: () => void }

/** The ways in without a password, above the form. */
export function SocialButtons({ namespace, onApple, onTwitter }: SocialButtonsProps) {
  const { t } = useTranslator(namespace)
  if (isSocialSignInHidden()) return null
  return (
    <>
      <Stack direction="row" sx={{ justifyContent: 'center', gap: 5, pt: 5, pb: 6 }}>
        {currentPlatform() !== 'android' && (
          <IconButton.Apple
            size="large"
            bgcolor="grey.100"
            isDark={runtimeConfig.theme.dark}
            aria-label={t('withApple')}
            onClick={onApple}
          />
        )}
        {!isTwitterIntegrationHidden() && (
          <IconButton.Twitter
            size="large"
            bgcolor="grey.100"
            aria-label={t('withTwitter')}
            onClick={onTwitter}
          />
        )}
      </Stack>
      <Divider sx={{ typography: 'body2', color: 'text.secondary' }}>{t('or')}</Divider>
    </>
  )
}
