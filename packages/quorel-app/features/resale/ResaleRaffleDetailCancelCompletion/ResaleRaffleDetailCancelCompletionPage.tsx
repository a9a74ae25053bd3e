import { useTranslator } from '#/i18n/useTranslator'
import { ResaleResult } from '../ResaleResult'

const namespace = 'resaleRaffleDetailCancelCompletion'

export default function ResaleRaffleDetailCancelCompletionPage() {
  const { t } = useTranslator(namespace)
  return <ResaleResult namespace={namespace} heading={t('message')} text={t('messageDesc')} tab="raffle" />
}
