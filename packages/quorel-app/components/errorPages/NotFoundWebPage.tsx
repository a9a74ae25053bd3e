import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { StorageImage } from '#/components/media/StorageImage'
import { useTranslator } from '#/i18n/useTranslator'
import { appAddress, openStoreUnlessLeft, phoneOfBrowser } from './openInstalledApp'

export function NotFoundWebPage() {
  const { t } = useTranslator('notFoundWeb')
  const phone = phoneOfBrowser()

  const openApp = () => {
    if (!phone) return
    if (phone === 'ios') location.assign(appAddress(phone))
    openStoreUnlessLeft(phone)
  }

  return (
    <Stack component="main" sx={{ alignItems: 'center', maxWidth: 600, mx: 'auto' }}>
      <Stack sx={{ alignItems: 'center', m: 7, mt: '154px' }}>
        <StorageImage
          src="images/icon.png"
          alt=""
          width={120}
          height={120}
          style={{ objectFit: 'contain' }}
        />
        <Typography variant="body2" color="textSecondary" sx={{ mt: 5, textAlign: 'center' }}>
          {t('description')}
        </Typography>
      </Stack>
      <Button
        size="main"
        LinkComponent="a"
        href={phone === 'android' ? appAddress(phone) : undefined}
        onClick={openApp}
      >
        {t('openApp')}
      </Button>
    </Stack>
  )
}
