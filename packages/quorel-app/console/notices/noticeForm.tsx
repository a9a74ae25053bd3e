import Typography from '@mui/material/Typography'
import { FieldTitle } from 'quorel-ui/fields/FieldTitle.tsx'
import { useFormFrame } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { withScheme } from '#/console/shared/withScheme'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'

export type NoticeValues = Record<'title' | 'body' | 'link', string>

export const consoleOfficialInformationSchema: SchemaBuilder = (joi) => ({
  title: joi.string().max(30),
  body: joi.paragraphs().max(3000).allow(''),
  // An address or a path of the application: `openLink` decides what opens.
  link: joi.string().allow('').custom(withScheme),
})

export const toNoticeValues = (notice: { [Key in keyof NoticeValues]?: string | null }): NoticeValues => ({
  title: notice.title ?? '',
  body: notice.body ?? '',
  link: notice.link ?? '',
})

export const noticeButton = { validOnly: true, sx: { width: 'fit-content', minWidth: 212 } }

export function NoticeFields() {
  const { t } = useTranslator(useFormFrame().namespace)
  return (
    <>
      <TextInputField name="title" multiline rows={2} />
      <TextInputField name="body" multiline rows={4} />
      <FieldTitle>{t('linkTitle')}</FieldTitle>
      <Typography
        variant="caption"
        component="p"
        color="textSecondary"
        sx={{ mt: 1, whiteSpace: 'pre-line' }}
      >
        {t('linkNote')}
      </Typography>
      <TextInputField
        name="link"
        titleProps={{ sx: { display: 'none' } }}
        slotProps={{ htmlInput: { 'aria-label': t('linkTitle'), inputMode: 'url', autoCapitalize: 'none' } }}
      />
    </>
  )
}
