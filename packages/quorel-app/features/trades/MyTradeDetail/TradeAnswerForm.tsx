import Typography from '@mui/material/Typography'
import { Fade } from 'quorel-ui'
import { Form } from '#/components/forms/Form'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { useTranslator } from '#/i18n/useTranslator'
import { TradeMessageField } from '../TradeMessageField'
import type { TradeAnswer } from './useTradeDecisions'

const looks = {
  accept: { field: 'acceptComment', label: 'trade', note: 'acceptConfirmNote', variant: 'contained' },
  decline: {
    field: 'declineComment',
    label: 'refuseTheTrade',
    note: 'cancelConfirmNote',
    variant: 'outlined',
  },
} as const

interface TradeAnswerFormProps {
  answer: TradeAnswer
  onSubmit: (content: string) => Promise<unknown>
  onClose: () => void
}

export function TradeAnswerForm({ answer, onSubmit, onClose }: TradeAnswerFormProps) {
  const { t } = useTranslator('myTradeDetail')
  const { field, label, note, variant } = looks[answer]
  return (
    <Fade in timeout={225}>
      <BaseLayout margin header={{ back: true, type: 'modal', title: t(label), onBack: onClose }}>
        <Form
          namespace="myTradeDetail"
          schema={(joi) => ({ [field]: joi.object({ content: joi.paragraphs().allow('') }) })}
          defaultValues={{ [field]: { content: '' } }}
          keptAs={field}
          onSubmit={(values) => onSubmit(values[field]?.content ?? '')}
          sx={{ py: 4 }}
        >
          <TradeMessageField name={`${field}.content`} title={t('transactionMessage')} hint={t('any')} />
          <Typography variant="caption" component="p" color="textSecondary" sx={{ mb: 8 }}>
            {t(note)}
          </Typography>
          <SubmitButton variant={variant}>{t(label)}</SubmitButton>
        </Form>
      </BaseLayout>
    </Fade>
  )
}
