import { InformationModal, type InformationModalProps } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'

type Props = Pick<InformationModalProps, 'open' | 'title' | 'content' | 'buttons' | 'cancelText' | 'onClose'>

export function CenteredDialog({ cancelText, ...props }: Props) {
  const { t } = useTranslator('frame')
  return <InformationModal {...props} cancelText={cancelText || t('close')} />
}
