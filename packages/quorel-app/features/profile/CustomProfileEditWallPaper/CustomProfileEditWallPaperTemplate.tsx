import { useTranslator } from '#/i18n/useTranslator'
import { CustomProfilePicker, type PickerViewProps } from '../picker/CustomProfilePicker'

export function CustomProfileEditWallPaperTemplate(picker: PickerViewProps) {
  const { t } = useTranslator('customProfileEditWallPaper')
  const texts = {
    title: t('title'),
    save: t('save'),
    notSetTitle: t('wallpaperNotSetTitle'),
    notSetDesc: t('wallpaperNotSetDesc'),
  }
  return <CustomProfilePicker {...picker} texts={texts} heights={{ grid: 192, tile: 70 }} />
}
