import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { DialogButton, Icons, InfoModal, InformationModal } from 'quorel-ui'
import type { ReactNode } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

type DialogProps = { open: boolean; onClose: () => void }

interface AcquireConfirmModalProps extends DialogProps {
  name: string
  purchaseNumber: number
  itemPurchasing: boolean
  onClick: () => void
}

export function AcquireConfirmModal(props: AcquireConfirmModalProps) {
  const { name, purchaseNumber, itemPurchasing, onClick, ...dialog } = props
  const { t } = useTranslator('storeItemDetail')
  return (
    <InformationModal
      {...dialog}
      title={t('confirmAcquireModalTitle')}
      content={t('confirmAcquireModalContent', { name, purchaseNumber })}
      cancelText={t('close')}
      buttons={
        <DialogButton loading={itemPurchasing} onClick={onClick}>
          {t('acquire')}
        </DialogButton>
      }
    />
  )
}

export function ResaleAlreadyAppliedModal(dialog: DialogProps) {
  const { t } = useTranslator('storeItemDetail')
  return (
    <InformationModal
      {...dialog}
      title={t('resaleAlreadyApplied')}
      content={t('resaleAlreadyAppliedDesc')}
      cancelText={t('close')}
      buttons={
        <DialogButton href={generatePath(routes.ResaleManagement, { tab: 'raffle' })}>
          {t('toResaleManagement')}
        </DialogButton>
      }
    />
  )
}

const ring = { boxSizing: 'content-box', p: 1, border: 1, borderColor: 'divider', borderRadius: '50%' }

export function NftInfoModal(dialog: DialogProps) {
  const { t } = useTranslator('storeItemDetail')
  return (
    <InfoModal
      {...dialog}
      title={t('nftInfoModalTitle')}
      content={
        <Stack spacing={4}>
          <Typography variant="body2">{t('nftInfoModalDescription')}</Typography>
          <Meaning icon={<Icons.Nft filledColor sx={{ fontSize: 34 }} />}>
            {t('nftInfoModalDescriptionForActive')}
          </Meaning>
          <Meaning icon={<Icons.Nft sx={ring} />}>{t('nftInfoModalDescriptionForInactive')}</Meaning>
        </Stack>
      }
    />
  )
}

const Meaning = ({ icon, children }: { icon: ReactNode; children: string }) => (
  <Stack direction="row" sx={{ gap: 3, alignItems: 'center' }}>
    {icon}
    <Typography variant="caption" component="p">
      {children}
    </Typography>
  </Stack>
)
