import Stack from '@mui/material/Stack'
import { DialogButton, InformationModal } from 'quorel-ui'
import { InfoRow } from '#/console/shared/InfoRow'
import { useTranslator } from '#/i18n/useTranslator'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
import type { TicketRow } from './ticketRows'

interface StatusChangeDialogProps {
  open: boolean
  rows: readonly TicketRow[]
  selectedIds: readonly string[]
  submitting: boolean
  onOk: () => Promise<void>
  onClose: () => void
}

export function StatusChangeDialog({
  open,
  rows,
  selectedIds,
  submitting,
  onOk,
  onClose,
}: StatusChangeDialogProps) {
  const { t } = useTranslator('consoleUserOwnedItemDetail')
  const { run } = useOneAtATime()
  const labels = (isSelected: boolean) =>
    rows
      .filter(({ id }) => selectedIds.includes(id) === isSelected)
      .map(({ label }) => label)
      .join(', ')

  // The dialog still takes taps while it fades out.
  const agree = () => open && run(onOk)

  return (
    <InformationModal
      open={open}
      onClose={() => open && !submitting && onClose()}
      title={t('confirmStatusChange')}
      content={
        <Stack sx={{ mb: 5, textAlign: 'left', textWrap: 'wrap' }}>
          <InfoRow stacked label={t('used')}>
            {labels(true)}
          </InfoRow>
          <InfoRow stacked label={t('unused')}>
            {labels(false)}
          </InfoRow>
        </Stack>
      }
      buttons={
        <DialogButton loading={submitting} onClick={agree}>
          OK
        </DialogButton>
      }
      cancelText={t('close')}
    />
  )
}
