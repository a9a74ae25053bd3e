import Typography from '@mui/material/Typography'
import { Divider, IconButton, MenuDrawer, MenuListItem } from 'quorel-ui'
import { useState } from 'react'
import { useLoginGate } from '#/components/login/loginGate'
import { CancelRow } from '#/components/menus/CancelRow'
import { aboveTapArea } from '#/components/posts/PostCardLinkArea'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { withoutHidden } from '#/shell/data/entries'
import { useOneAtATime } from '#/shell/data/useOneAtATime'

interface AuthorMenuEntry {
  title: string
  href?: string
  /** Rejects when it fails: the menu then says why and stays open. */
  run?: () => Promise<unknown> | undefined
  /** What the user is told when it has worked. */
  success?: string
  hidden?: boolean
}

interface AuthorMenuProps {
  displayName?: string | null
  entries: AuthorMenuEntry[]
  cancelText: string
}

const row = { minHeight: 52 }

/** The more button of a post, comment or thread, with what a signed-in user can do about it. */
export function AuthorMenu(props: AuthorMenuProps) {
  const { t } = useTranslator('frame')
  // Of a list's many menus hardly one is opened, and only that is drawn.
  const [open, setOpen] = useState<boolean>()
  return (
    <>
      <IconButton.More
        aria-label={t('more')}
        aria-haspopup="menu"
        onClick={() => setOpen(true)}
        sx={aboveTapArea}
      />
      {open !== undefined && <Menu {...props} open={open} onClose={() => setOpen(false)} />}
    </>
  )
}

function Menu({
  displayName,
  entries,
  cancelText,
  open,
  onClose,
}: AuthorMenuProps & { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('frame')
  const { handleLoginModal } = useLoginGate()
  const { showMessage, showError } = useMessage()
  const { run: runAlone } = useOneAtATime()

  const choose = ({ run, success }: AuthorMenuEntry) =>
    runAlone(async () => {
      // The menu still takes taps while it slides away.
      if (!open) return
      try {
        await run?.()
        if (success) showMessage(success)
        onClose()
      } catch (error) {
        showError(error)
      }
    })

  return (
    <MenuDrawer
      open={open}
      onClose={onClose}
      slotProps={{ paper: { 'aria-label': displayName ?? t('more') }, transition: { appear: true } }}
    >
      <Typography variant="h5" component="h2" align="center" color="textSecondary" sx={{ p: 4 }}>
        {displayName}
      </Typography>
      <Divider />
      {withoutHidden(entries).map((entry) => (
        <MenuListItem
          key={entry.title}
          title={entry.title}
          {...(entry.href && { href: entry.href })}
          onClick={handleLoginModal(() => choose(entry))}
          sx={row}
        />
      ))}
      <CancelRow title={cancelText} onClick={onClose} sx={row} />
    </MenuDrawer>
  )
}
