import Typography from '@mui/material/Typography'
import { PlainBox } from '#/components/layout/boxes'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useAppVersion } from '#/shell/device/nativeApp'

const { environment, releaseVersion, buildId } = runtimeConfig

/** Which build it is, for whoever reports a problem. */
export function AppVersionFooter() {
  const { t } = useTranslator('settings')
  const appVersion = useAppVersion()
  const build = buildId && `(${buildId.slice(0, 6)})`
  return (
    <PlainBox sx={{ py: 7, textAlign: 'center', color: 'text.hint', userSelect: 'text' }}>
      {environment !== 'production' && (
        <Typography variant="subtitle2" component="p">
          {environment}
        </Typography>
      )}
      <Typography variant="caption" component="p" color="inherit">
        {t('version')} {releaseVersion} {build}
      </Typography>
      {appVersion && (
        <Typography variant="caption" component="p" color="inherit">
          {appVersion}
        </Typography>
      )}
    </PlainBox>
  )
}
