import Typography from '@mui/material/Typography'
import { Divider, IconButton, MenuDrawer, MenuListItem } from 'quorel-ui'
import { useState } from 'react'
import { useLoginGate } from '#/components/login/loginGate'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { withoutHidden } from '#/shell/data/entries'

export interface PostMenuProps {
  displayName?: string | null
  onReportArtist?: () => Promise<unknown>
  onBlockArtist?: () => Promise<unknown>
}

/** Reports or blocks the artist of a post. */
export function PostMenu({ displayName, onReportArtist, onBlockArtist }: PostMenuProps) {
  const { t } = useTranslator('postDetail')
  const { handleLoginModal } = useLoginGate()
  const [open, setOpen] = useState(false)
  const close = () => setOpen(false)
  const closeAfter = (action?: () => Promise<unknown>) => async () => {
    if (!action) return
    await action()
    close()
  }
  const entries = withoutHidden([
    { key: 'report', onClick: closeAfter(onReportArtist) },
    {
      key: 'block',
      onClick: closeAfter(onBlockArtist),
      divider: true,
      hidden: runtimeConfig.applicationType === 'standalone',
    },
    { key: 'cancel', onClick: close, color: 'primary' },
  ] as const)

  return (
    <>
      <IconButton.More aria-label={t('frame:more')} aria-haspopup="menu" onClick={() => setOpen(true)} />
      <MenuDrawer open={open} onClose={close}>
        <Typography variant="h5" component="h2" align="center" sx={{ p: 4 }}>
          {displayName}
        </Typography>
        <Divider />
        {entries.map((entry) => (
          <MenuListItem
            key={entry.key}
            title={t(entry.key)}
            onClick={handleLoginModal(entry.onClick)}
            divider={'divider' in entry}
            primaryTypographyProps={{ color: 'color' in entry ? entry.color : undefined }}
            sx={{ minHeight: 52 }}
          />
        ))}
      </MenuDrawer>
    </>
  )
}
