import type { ComponentProps } from 'react'
import { TextInputField } from '#/components/forms/fields'
import { useTranslator } from '#/i18n/useTranslator'

type Props = ComponentProps<typeof TextInputField> & { isRequired?: boolean }

/** A text field whose title may carry the required mark. */
export function PersonalInfoTextField({ isRequired, ...field }: Props) {
  const { t } = useTranslator()
  return <TextInputField displayRequire={{ display: isRequired, label: t('required') }} {...field} />
}
