import { DialogButton, InformationModal } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { openStorePage } from '#/shell/device/appStore'

const aboveEverything = { zIndex: 10_000 }

/** Nothing closes it: the only way on is the store. */
export function ForceUpdateModal({ open }: { open: boolean }) {
  const { t } = useTranslator('forceUpdate')
  return (
    <InformationModal
      open={open}
      title={t('title')}
      content={t('description')}
      buttons={<DialogButton onClick={openStorePage}>{t('toUpdate')}</DialogButton>}
      sx={aboveEverything}
    />
  )
}
