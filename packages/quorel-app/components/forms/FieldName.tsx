import { visuallyHidden } from '@mui/utils'
import { useTranslator } from '#/i18n/useTranslator'
import { useFormFrame } from './Form'
import { useFieldTexts } from './useFormField'

/** What stands over a field. Where the screen wants nothing there, screen readers still hear the field's label. */
export function FieldName({ name }: { name: string }) {
  const { namespace } = useFormFrame()
  const { t } = useTranslator('label')
  const title = useFieldTexts()(`${name}Title`)
  return title || <span style={visuallyHidden}>{t(`${namespace}.${name}` as string, '')}</span>
}
