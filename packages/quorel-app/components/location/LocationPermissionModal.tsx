import Typography from '@mui/material/Typography'
import { Button, Icons, InformationModal } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'

/** A page can't open the browser's settings, so it says what to allow there. */
export function LocationPermissionModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('gachaDetail')
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={
        <>
          <Icons.Spot color="primary" sx={{ fontSize: 60 }} />
          <Typography variant="h5" component="h2" sx={{ my: 3 }}>
            {t('permissionModalTitle')}
          </Typography>
        </>
      }
      content={t('permissionModalContent')}
      buttons={
        <Button variant="text" size="large" onClick={onClose}>
          {t('close')}
        </Button>
      }
    />
  )
}
