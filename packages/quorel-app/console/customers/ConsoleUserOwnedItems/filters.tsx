/*
 * Draws two pill-shaped buttons that filter owned items: one toggles the ticket filter, the other
 * opens a menu of use statuses. Neither holds state of its own; the caller passes the current
 * value and gets the choice back through a callback. Both are built on one shared button that
 * looks pressed while its filter applies.
 */
import { alpha, type Theme } from '@mui/material/styles'
import { Button, type ButtonProps, Icons } from 'quorel-ui'
import { PopupMenu } from '#/components/menus/PopupMenu'
import { useTranslator } from '#/i18n/useTranslator'
import type { UseStatus } from './ownedItemCards'

const looks = {
  on: {
    border: 2,
    borderColor: 'primary.main',
    color: 'primary.main',
    bgcolor: ({ palette }: Theme) => alpha(palette.primary.main, 0.1),
  },
  off: { border: 1, borderColor: 'grey.200', color: 'text.hint' },
}

/**
 * Being on costs 1px more border and takes 1px less padding on each side (2 + 9 = 1 + 10), so the
 * label doesn't shift when toggled.
 */
const FilterButton = ({ isOn, ...button }: ButtonProps & { isOn: boolean }) => (
  <Button
    {...button}
    variant="outlined"
    size="small"
    sx={{
      minWidth: 68,
      height: 28,
      px: isOn ? '9px' : '10px',
      borderRadius: '14px',
      ...looks[isOn ? 'on' : 'off'],
    }}
  />
)

export function TicketFilterButton(props: { filterTicket: boolean; toggleFilterTicket: () => void }) {
  const { t } = useTranslator('consoleUserOwnedItems')
  return (
    <FilterButton
      isOn={props.filterTicket}
      aria-pressed={props.filterTicket}
      onClick={props.toggleFilterTicket}
    >
      {t('ticket')}
    </FilterButton>
  )
}

export function TicketUseStatusMenu(props: { status: UseStatus; setStatus: (status: UseStatus) => void }) {
  const { t } = useTranslator('consoleUserOwnedItems')
  // `null` means no filter, so it takes the label `all` and is selected while no status is chosen.
  const entries = ([null, 'unused', 'used'] as const).map((status) => ({
    label: t(status ?? 'all'),
    selected: status === props.status,
    onClick: () => props.setStatus(status),
  }))
  // The button's text for `null` is looked up as `statusnull`, a key apart from the menu's `all`.
  return (
    <PopupMenu entries={entries}>
      {(opener) => (
        <FilterButton
          {...opener}
          isOn={!!props.status}
          endIcon={<Icons.DownArrow sx={{ color: 'inherit' }} />}
        >
          {t(`status${props.status}`)}
        </FilterButton>
      )}
    </PopupMenu>
  )
}
