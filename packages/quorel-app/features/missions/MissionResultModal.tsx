import { Button, DialogButton, InformationModal } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import type { MissionMiss } from './useMissionAnswers'

interface MissionResultModalProps {
  open: boolean
  miss?: MissionMiss
  onClose: () => void
}

export function MissionResultModal({ miss, ...modal }: MissionResultModalProps) {
  const { t } = useTranslator('missionDetail')
  if (!miss) return null
  return miss.type === 'lacking' ? (
    <InformationModal
      {...modal}
      title={t('noItemConfirmTitle')}
      content={t('noItemConfirmDesc', { number: miss.sheet })}
      buttons={<DialogButton onClick={modal.onClose}>{t('common:ok')}</DialogButton>}
    />
  ) : (
    <InformationModal
      {...modal}
      title={t('inCorrectAnswer')}
      content={t('tryAgain')}
      buttons={
        <Button variant="outlined" size="main" onClick={modal.onClose}>
          {t('close')}
        </Button>
      }
      innerSx={{ width: 335 }}
    />
  )
}
