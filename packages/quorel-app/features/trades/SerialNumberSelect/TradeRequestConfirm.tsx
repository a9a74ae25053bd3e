import Typography from '@mui/material/Typography'
import { DialogButton, InformationModal } from 'quorel-ui'
import { useFormState } from 'react-hook-form'
import { BoundForm } from '#/components/forms/Form'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { BaseLayout } from '#/components/layout/BaseLayout'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { TradeMessageField } from '../TradeMessageField'
import { TradeNegotiationBox } from '../TradeNegotiationBox'
import type { useTradeRequestWizard } from './useTradeRequestWizard'

type Props = ViewProps<typeof useTradeRequestWizard>

export default function TradeRequestConfirm(props: Props) {
  const { t } = useTranslator('tradeRequestConfirm')
  const { form, preview, own, busy } = props.state
  const { errors } = useFormState({ control: form.control })
  return (
    <BaseLayout header={{ back: true, onBack: props.onBack, title: t('title') }}>
      {preview && (
        <TradeNegotiationBox trade={preview} myUserId={own.data?.user?.id} disableClick hiddenDivider />
      )}
      <BoundForm form={form} namespace="tradeRequestConfirm" onSubmit={props.onSubmit} sx={{ px: 5, py: 4 }}>
        <TradeMessageField
          name="requestComment.content"
          title={t('transactionMessage')}
          hint={t('min10letter')}
        />
        <Typography role="status" variant="caption" component="p" color="error" sx={{ minHeight: 32 }}>
          {errors.requestComment?.content?.type === 'string.max' && t('max200letter')}
        </Typography>
        <SubmitButton validOnly disabled={!preview} loading={busy}>
          {t('applyForTrade')}
        </SubmitButton>
        <Typography
          variant="caption"
          component="p"
          color="textSecondary"
          sx={{ mt: 6, whiteSpace: 'pre-line' }}
        >
          {t('note2')}
        </Typography>
      </BoundForm>
      <OutcomeNotices {...props} />
    </BaseLayout>
  )
}

function OutcomeNotices({ state: { notice }, onCloseNotice, onOpenTrade }: Props) {
  const { t } = useTranslator('tradeRequestConfirm')
  const createdId = notice?.type === 'sent' && notice.tradeNegotiationId
  return (
    <>
      <InformationModal
        open={notice?.type === 'shortage'}
        onClose={onCloseNotice}
        title={t('modalErrorTitle')}
        content={t('modalErrorDesc')}
        cancelText={t('cancel')}
        buttons={<DialogButton href={routes.PrepaidPointCharge}>{t('buyPoint')}</DialogButton>}
      />
      <InformationModal
        open={notice?.type === 'sent'}
        title={t('modalCompleteTitle')}
        content={t('modalCompleteDesc')}
        buttons={
          createdId && <DialogButton onClick={() => onOpenTrade(createdId)}>{t('confirmTrade')}</DialogButton>
        }
      />
    </>
  )
}
