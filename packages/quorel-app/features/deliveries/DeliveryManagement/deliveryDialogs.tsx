import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { DialogButton, TextLink } from 'quorel-ui'
import { CenteredDialog } from '#/components/overlays/CenteredDialog'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { DeliveryFact } from './deliveryParts'

interface DialogProps {
  open: boolean
  onClose: () => void
}

interface ApplyDialogProps extends DialogProps {
  address?: string | null
  busy: boolean
  onApply: () => void
}

export function ApplyDialog({ address, busy, onApply, open, onClose }: ApplyDialogProps) {
  const { t } = useTranslator('deliveryManagement')
  const change = (
    <TextLink href={routes.DeliveryInfoSetting} variant="subtitle1" color="primary">
      {t('changeAddress')}
    </TextLink>
  )
  return (
    <CenteredDialog
      open={open}
      onClose={() => busy || onClose()}
      title={t('applyForShippingTitle')}
      cancelText={t('close')}
      content={
        <Stack sx={{ gap: 3, mb: 7, textAlign: 'start', textWrap: 'wrap' }}>
          <Typography variant="subtitle1" component="p">
            {t('applyForShippingDescription1')}
          </Typography>
          <Typography variant="body2">{t('applyForShippingDescription2')}</Typography>
          <DeliveryFact label={t('shippingAddress')} aside={change}>
            {address}
          </DeliveryFact>
        </Stack>
      }
      buttons={
        <DialogButton loading={busy} onClick={onApply}>
          {t('apply')}
        </DialogButton>
      }
    />
  )
}

export function NoAddressDialog(dialog: DialogProps) {
  const { t } = useTranslator('deliveryManagement')
  return (
    <CenteredDialog
      {...dialog}
      title={t('addressNotRegisteredTitle')}
      content={t('addressNotRegisteredDescription')}
      cancelText={t('close')}
      buttons={<DialogButton href={routes.DeliveryInfoSetting}>{t('registerAddress')}</DialogButton>}
    />
  )
}
