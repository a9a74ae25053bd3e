import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import { ownedItemPath } from '#/components/items/itemPaths'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import type { StepProps } from './steps'

export function PurchaseCompletionStep({ item, sku, onClose }: StepProps) {
  const { t } = useTranslator('storeItemDetail')
  return (
    <>
      <ModalHeader title={t('completionTitle')} onClose={onClose} />
      <Stack
        role="status"
        sx={{ alignItems: 'center', gap: 5, px: 5, pt: '12vh', pb: '48px', textAlign: 'center' }}
      >
        <Icons.Success color="primary" sx={{ fontSize: 64 }} />
        <Typography variant="h3" component="p">
          {t('orderCompleted')}
        </Typography>
        <Typography variant="body2">{t('thankForYourPurchase')}</Typography>
      </Stack>
      <Stack sx={{ width: 'fit-content', mx: 'auto', gap: 4 }}>
        <Button size="main" href={ownedItemPath({ id: item.id, sku })} onClick={onClose}>
          {t('checkPurchasedItem')}
        </Button>
        <Button variant="text" href={routes.Top} onClick={onClose}>
          {t('goToTOP')}
        </Button>
      </Stack>
    </>
  )
}
