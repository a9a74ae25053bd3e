import Stack from '@mui/material/Stack'
import { Button, InformationModal } from 'quorel-ui'
import { useRef } from 'react'
import { InfoRow } from '#/console/shared/InfoRow'
import { useTranslator } from '#/i18n/useTranslator'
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
  const isRunning = useRef(false)
  const labels = (isSelected: boolean) =>
    rows
      .filter(({ id }) => selectedIds.includes(id) === isSelected)
      .map(({ label }) => label)
      .join(', ')

  async function agree() {
    // The second of two quick taps comes before the button is drawn busy, or while the dialog fades out.
    if (isRunning.current || !open) return
    isRunning.current = true
    await onOk()
    isRunning.current = false
  }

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
        <Button size="large" loading={submitting} onClick={agree} sx={{ minWidth: 212 }}>
          OK
        </Button>
      }
      cancelText={t('close')}
    />
  )
}
