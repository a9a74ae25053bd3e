import { CenteredDialog } from '#/components/overlays/CenteredDialog'
import { useTranslator } from '#/i18n/useTranslator'

export interface MembershipUserInfoModalProps {
  open: boolean
  onClose: () => void
  onCompleted: () => void
}

export default function MembershipUserInfoModal({ open, onClose }: MembershipUserInfoModalProps) {
  const { t } = useTranslator('coming')
  return <CenteredDialog open={open} onClose={onClose} content={t('message')} />
}
