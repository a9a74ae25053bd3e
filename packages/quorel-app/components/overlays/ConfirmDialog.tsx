import { ConfirmationModal } from 'quorel-ui'
import { useRef, useState } from 'react'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import type { Question } from './confirm'

type Props = { question: Question; open: boolean; onAnswer: (done: boolean) => void }

export default function ConfirmDialog({ question, open, onAnswer }: Props) {
  const { t } = useTranslator()
  const { showError } = useMessage()
  const [busy, setBusy] = useState(false)
  const running = useRef(false)

  const agree = async () => {
    // The second of two quick taps comes before the button is drawn busy, or while the dialog fades out.
    if (running.current || !open) return
    running.current = true
    setBusy(true)
    try {
      if ((await question.run?.()) !== false) onAnswer(true)
    } catch (error) {
      showError(error)
    } finally {
      running.current = false
      setBusy(false)
    }
  }

  return (
    <ConfirmationModal
      open={open}
      onClose={() => busy || onAnswer(false)}
      title={question.title}
      content={question.content}
      buttons={{
        ok: { children: question.okText, onClick: agree, loading: busy },
        cancel: {
          children: question.cancelText ?? t('cancel'),
          onClick: () => onAnswer(false),
          disabled: busy,
        },
      }}
    />
  )
}
