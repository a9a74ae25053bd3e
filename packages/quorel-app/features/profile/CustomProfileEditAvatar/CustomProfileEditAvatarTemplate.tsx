import { useTranslator } from '#/i18n/useTranslator'
import { CustomProfilePicker, type PickerViewProps } from '../picker/CustomProfilePicker'

export function CustomProfileEditAvatarTemplate(picker: PickerViewProps) {
  const { t } = useTranslator('customProfileEditAvatar')
  const texts = {
    title: t('title'),
    save: t('save'),
    notSetTitle: t('avatarNotSetTitle'),
    notSetDesc: t('avatarNotSetDesc'),
  }
  return <CustomProfilePicker {...picker} texts={texts} heights={{ grid: 276, tile: 96 }} />
}
