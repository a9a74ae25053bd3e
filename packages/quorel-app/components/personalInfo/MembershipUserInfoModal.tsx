import Typography from '@mui/material/Typography'
import { Modal } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'

export default function MembershipUserInfoModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('coming')
  return (
    <Modal open={open} onClose={onClose} aria-label={t('message')}>
      <Typography color="textSecondary" sx={{ pt: 5 }}>
        {t('message')}
      </Typography>
    </Modal>
  )
}
