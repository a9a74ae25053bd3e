import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { InformationModal } from 'quorel-ui'
import { Form } from '#/components/forms/Form'
import { CheckboxField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'

const acceptSchema: SchemaBuilder = (joi) => ({ accept: joi.boolean().optional() })

interface CommunityNoteDialogProps {
  open: boolean
  onAccept: (values: { accept: boolean }) => Promise<unknown>
}

/** Only its button closes it. */
export function CommunityNoteDialog({ open, onAccept }: CommunityNoteDialogProps) {
  const { t } = useTranslator('threadCreate')
  return (
    <InformationModal
      open={open}
      title={t('communityNoteTitle')}
      content={
        <Form
          namespace="threadCreate"
          schema={acceptSchema}
          defaultValues={{ accept: false }}
          keptAs={null}
          onSubmit={onAccept}
        >
          <Box sx={{ mb: 4, textAlign: 'left', textWrap: 'wrap', wordBreak: 'normal' }}>
            <Typography variant="body2">{t('communityNoteDesc1')}</Typography>
            <Typography variant="caption" component="p" color="textSecondary" sx={{ my: 3 }}>
              {t('communityNoteDesc2')}
            </Typography>
            <CheckboxField name="accept" label={t('notDisplayNextTime')} titleProps={{ children: '' }} />
          </Box>
          <SubmitButton sx={{ minWidth: 212 }}>{t('ok')}</SubmitButton>
        </Form>
      }
    />
  )
}
