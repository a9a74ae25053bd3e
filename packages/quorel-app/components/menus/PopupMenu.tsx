import Menu from '@mui/material/Menu'
import MenuItem from '@mui/material/MenuItem'
import { Icons } from 'quorel-ui'
import { type MouseEvent, type ReactNode, useState } from 'react'
import { withoutHidden } from '#/shell/data/entries'
import { AppLink } from '#/shell/navigation/AppLink'

export interface MenuEntry {
  label: string
  /** Stands behind the label. */
  icon?: ReactNode
  href?: string
  onClick?: () => unknown
  /** Given in a menu of choices: whether this is the present one. */
  selected?: boolean
  disabled?: boolean
  hidden?: boolean | null
}

interface PopupMenuProps {
  entries: readonly MenuEntry[]
  /** Several entries may be selected at once; their check marks stand before the labels. */
  multiple?: boolean
  /** Draws the button that opens it. */
  children: (opener: { 'aria-haspopup': 'menu'; onClick: (event: MouseEvent) => void }) => ReactNode
}

/** A menu under the right edge of its button. A choice closes it first. */
export function PopupMenu({ entries, multiple, children }: PopupMenuProps) {
  const role = multiple ? 'menuitemcheckbox' : 'menuitemradio'
  const [anchor, setAnchor] = useState<Element>()
  const close = () => setAnchor(undefined)
  return (
    <>
      {children({ 'aria-haspopup': 'menu', onClick: ({ currentTarget }) => setAnchor(currentTarget) })}
      {anchor && (
        <Menu
          open
          anchorEl={anchor}
          anchorOrigin={{ vertical: 'bottom', horizontal: 'right' }}
          transformOrigin={{ vertical: 'top', horizontal: 'right' }}
          onClose={close}
          slotProps={{ paper: { sx: { minWidth: 200, border: 1, borderColor: 'grey.100' } } }}
        >
          {withoutHidden(entries).map(({ label, icon, href, onClick, selected, disabled }) => (
            <MenuItem
              key={label}
              {...(href && { href, component: AppLink })}
              {...(selected !== undefined && { role, 'aria-checked': selected, selected })}
              disabled={disabled}
              onClick={() => {
                close()
                onClick?.()
              }}
              sx={{ justifyContent: multiple ? 'flex-start' : 'space-between', gap: 2, py: 3 }}
            >
              {multiple && selected && <Icons.Check fontSize="xSmall" />}
              {label}
              {selected && !multiple ? <Icons.Check fontSize="small" /> : icon}
            </MenuItem>
          ))}
        </Menu>
      )}
    </>
  )
}
