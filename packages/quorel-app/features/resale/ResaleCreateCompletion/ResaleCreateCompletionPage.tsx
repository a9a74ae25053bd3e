import { useTranslator } from '#/i18n/useTranslator'
import { ResaleResult } from '../ResaleResult'

const namespace = 'resaleCreateCompletion'

export default function ResaleCreateCompletionPage() {
  const { t } = useTranslator(namespace)
  return <ResaleResult namespace={namespace} heading={t('message')} text={t('messageDesc')} />
}
