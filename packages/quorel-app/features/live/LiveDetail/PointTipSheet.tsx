import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { ScrollTag } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { useState } from 'react'
import { useFormState, useWatch } from 'react-hook-form'
import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useValueField } from '#/components/forms/useFormField'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { CardRegistrationPrompt } from '#/components/payment/CardRegistrationPrompt'
import { PrepaidPointBalanceChip } from '#/components/points/PrepaidPointBalanceChip'
import { i18n } from '#/i18n/translations'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { currentPlatform } from '#/shell/device/platform'
import type { LiveDetailQuery } from './LiveDetail.generated'
import type { Tip } from './viewerRules'

const amounts = [100, 200, 500, 1000, 2000, 5000, 10000]
const maxLength = 200
const breakpoints = [0, 0.75, 1]
const emptyTip: Tip = { point: 100, content: '' }

export const commentRule = (joi: Parameters<SchemaBuilder>[0]) =>
  joi.paragraphs().max(maxLength).label(i18n.t('frame:reply'))

const tipSchema: SchemaBuilder = (joi) => ({
  point: joi.number().valid(...amounts),
  content: commentRule(joi),
})

interface Props {
  open: boolean
  artist?: NonNullable<LiveDetailQuery['liveStream']>['artist']
  point: number | null
  isCardRegistered: boolean
  sending: boolean
  onClose: () => void
  onSubmit: (tip: Tip, onSent: () => void) => Promise<void>
  onOpenPointCharge: () => void
}

/** Its form lives only while it is open, so every way of closing empties it. */
export function PointTipSheet({ open, artist, point, isCardRegistered, sending, onClose, ...props }: Props) {
  const { t } = useTranslator('liveDetail')
  const [isCardAsked, setCardAsked] = useState(false)
  const names = { displayName: artist?.displayName ?? '' }
  const { prepaidPoint } = runtimeConfig.modules
  return (
    <>
      <BottomSheetModal
        open={open}
        onClose={onClose}
        handle
        breakpoints={breakpoints}
        initialBreakpoint={0.75}
        canDismiss={!sending}
      >
        <ModalHeader title={t('sendPointTitle', names)} onClose={onClose} />
        <Form
          namespace="liveDetail"
          schema={tipSchema}
          defaultValues={emptyTip}
          keptAs={null}
          onSubmit={(tip, form) => {
            if (currentPlatform() === 'web' && !isCardRegistered) return setCardAsked(true)
            return props.onSubmit(tip, () => {
              // The sheet can still be pressed on its way down.
              form.reset()
              onClose()
            })
          }}
          sx={{ p: 5, pt: 4 }}
        >
          <Typography variant="body2">{t('sendPointDesc', names)}</Typography>
          <Stack direction="row" sx={{ mt: 4, mb: 1, alignItems: 'center', justifyContent: 'space-between' }}>
            <Typography variant="subtitle1" component="h3">
              {t('numberPointToSend')}
            </Typography>
            {prepaidPoint?.chargeable && (
              <PrepaidPointBalanceChip point={point} onClick={props.onOpenPointCharge} />
            )}
          </Stack>
          <PointTipAmountPicker />
          <PointTipCommentField />
          <SendButton />
        </Form>
      </BottomSheetModal>
      <CardRegistrationPrompt open={isCardAsked} onClose={() => setCardAsked(false)} />
    </>
  )
}

function PointTipAmountPicker() {
  const { field, error } = useValueField('point')
  const tags = amounts.map((value) => ({ value, label: String(value) }))
  return (
    <>
      <ScrollTag<number> tags={tags} value={field.value} onClick={field.onChange} />
      <ErrorMessage error={error} />
    </>
  )
}

function PointTipCommentField() {
  const { t } = useTranslator('liveDetail')
  const content = useWatch<Tip, 'content'>({ name: 'content' })
  const { errors } = useFormState<Tip>()
  return (
    <>
      <Typography
        variant="caption"
        component="p"
        align="right"
        color={errors.content ? 'error' : 'textSecondary'}
      >
        {content.length}/{maxLength}
      </Typography>
      <TextInputField
        name="content"
        multiline
        rows={5}
        helperText={null}
        titleProps={{ sx: { display: 'none' } }}
        slotProps={{ htmlInput: { 'aria-label': t('frame:reply') } }}
        sx={{ my: 1 }}
      />
      <Typography variant="caption" component="p" color="textSecondary">
        {t('numberPointComment')}
      </Typography>
    </>
  )
}

function SendButton() {
  const { t } = useTranslator('liveDetail')
  return (
    <SubmitButton validOnly sx={{ mt: 5 }}>
      {t('sendPoint')}
    </SubmitButton>
  )
}
