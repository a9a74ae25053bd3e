import Stack from '@mui/material/Stack'
import { Button, DialogButton, InformationModal } from 'quorel-ui'
import { useState } from 'react'
import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import { useTranslator } from '#/i18n/useTranslator'
import { TradeAnswerForm } from './TradeAnswerForm'
import type { TradeAnswer, useTradeDecisions } from './useTradeDecisions'

type Decisions = ReturnType<typeof useTradeDecisions>

export const TradeDecisionBar = ({ isMyRequest, ...decisions }: Decisions & { isMyRequest: boolean }) => (
  <Stack direction="row" sx={{ justifyContent: 'center', gap: 3, px: 5, py: 3 }}>
    {isMyRequest ? <CancelButton {...decisions} /> : <AnswerButtons {...decisions} />}
  </Stack>
)

function CancelButton({ running, onCancel }: Decisions) {
  const { t } = useTranslator('myTradeDetail')
  const [open, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <Button variant="outlined" size="main" loading={running.cancel} onClick={() => setOpen(true)}>
        {t('cancelApp')}
      </Button>
      <InformationModal
        open={open || running.cancel}
        onClose={close}
        title={t('tradeCancelTitle')}
        content={t('tradeCancelDesc')}
        cancelText={t('frame:close')}
        buttons={
          <DialogButton loading={running.cancel} onClick={() => onCancel().then(close)}>
            {t('cancelApp')}
          </DialogButton>
        }
      />
    </>
  )
}

function AnswerButtons({ running, onAnswer }: Decisions) {
  const { t } = useTranslator('myTradeDetail')
  const [answer, setAnswer] = useState<TradeAnswer>()
  const close = () => setAnswer(undefined)
  const button = (own: TradeAnswer) =>
    ({
      size: 'large',
      loading: running[own],
      disabled: running.accept || running.decline,
      onClick: () => setAnswer(own),
      sx: { flex: 1, minWidth: 140, maxWidth: 244 },
    }) as const
  return (
    <>
      <Button variant="outlined" {...button('decline')}>
        {t('refuseTheTrade')}
      </Button>
      <Button {...button('accept')}>{t('trade')}</Button>
      <FullScreenPageModal open={!!answer} onClose={close}>
        {answer && (
          <TradeAnswerForm
            answer={answer}
            onSubmit={async (content) => (await onAnswer(answer, content)) !== false && close()}
            onClose={close}
          />
        )}
      </FullScreenPageModal>
    </>
  )
}
