import Badge from '@mui/material/Badge'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Divider, IconButton, Icons, MenuListItem } from 'quorel-ui'
import { useState } from 'react'
import { BarButton } from '#/components/items/BarButton'
import { useItemCommentLink } from '#/components/items/ItemCommentLink'
import { CancelRow } from '#/components/menus/CancelRow'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { type OwnedItemActionBarProps, ownedItemActions } from './ownedItemActions'

export function OwnedItemActionBar(props: OwnedItemActionBarProps) {
  const { t } = useTranslator('ownedItemDetail')
  const { buttons, entries } = ownedItemActions(props)
  const commentLink = useItemCommentLink(props, 'owned_item')
  const commentCount = props.commentCount ?? 0
  return (
    <Stack direction="row" sx={{ minHeight: 64, px: 4, gap: 2, alignItems: 'center' }}>
      {entries.length > 0 && <ActionMenu entries={entries} />}
      {buttons.map(({ label, Icon, href, onClick, disabled, isNew }) => (
        <BarButton
          key={label}
          label={t(label, label)}
          href={href}
          onClick={onClick}
          disabled={disabled}
          icon={
            <Badge variant="dot" invisible={!isNew} sx={{ '& .MuiBadge-dot': { bgcolor: 'grey.400' } }}>
              <Icon />
            </Badge>
          }
        />
      ))}
      <BarButton
        icon={<Icons.Reply />}
        label={commentCount}
        labelVariant="body2"
        aria-label={`${t('comment')} ${commentCount}`}
        {...commentLink}
        sx={{ ml: 'auto' }}
      />
    </Stack>
  )
}

const rowHeight = 52
// The phone's home indicator lies over the lowest part of the sheet.
const footHeight = 36
const row = { minHeight: rowHeight }

function ActionMenu({ entries }: Pick<ReturnType<typeof ownedItemActions>, 'entries'>) {
  const { t } = useTranslator('ownedItemDetail')
  const { showError } = useMessage()
  const [open, setOpen] = useState(false)
  const [isBusy, setBusy] = useState(false)
  const close = () => setOpen(false)
  const height = Math.min(((entries.length + 2) * rowHeight + footHeight) / innerHeight, 1)

  async function run(action?: () => unknown) {
    setBusy(true)
    try {
      await action?.()
      close()
    } catch (error) {
      showError(error)
    } finally {
      setBusy(false)
    }
  }

  return (
    <>
      <IconButton.Menu aria-label={t('frame:more')} aria-haspopup="dialog" onClick={() => setOpen(true)} />
      <BottomSheetModal open={open} onClose={close} breakpoints={[0, height]}>
        <Typography variant="h5" component="h2" align="center" sx={{ lineHeight: `${rowHeight}px` }}>
          {t('select')}
        </Typography>
        <Divider />
        {entries.map(({ label, Icon, href, onClick }) => (
          <MenuListItem
            key={href ?? 'action'}
            title={t(label, label)}
            icon={<Icon />}
            href={href}
            onClick={() => isBusy || run(onClick)}
            sx={row}
          />
        ))}
        <CancelRow title={t('cancel')} onClick={close} sx={row} />
      </BottomSheetModal>
    </>
  )
}
