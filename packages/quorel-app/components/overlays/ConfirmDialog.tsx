import Box from '@mui/material/Box'
import { Button, DialogButton, InformationModal } from 'quorel-ui'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
import type { Question } from './confirm'

type Props = { question: Question; open: boolean; onAnswer: (done: boolean) => void }

export default function ConfirmDialog({ question, open, onAnswer }: Props) {
  const { t } = useTranslator()
  const { showError } = useMessage()
  const { run, busy } = useOneAtATime()

  const agree = () =>
    run(async () => {
      // The dialog still takes taps while it fades out.
      if (!open) return
      try {
        const answer = await question.run?.()
        if (answer !== false) onAnswer(answer !== null)
      } catch (error) {
        showError(error)
      }
    })

  return (
    <InformationModal
      open={open}
      onClose={() => busy || onAnswer(false)}
      title={question.title}
      content={
        typeof question.content === 'string' ? (
          question.content
        ) : (
          <Box sx={{ mb: question.content ? 7 : 5 }}>{question.content}</Box>
        )
      }
      buttons={
        <>
          <DialogButton onClick={agree} loading={busy}>
            {question.okText}
          </DialogButton>
          <Button variant="text" onClick={() => onAnswer(false)} disabled={busy}>
            {question.cancelText ?? t('cancel')}
          </Button>
        </>
      }
    />
  )
}
