import Menu from '@mui/material/Menu'
import MenuItem from '@mui/material/MenuItem'
import { Button, Icons } from 'quorel-ui'
import { useState } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { type StoreSort, storeSorts } from './useArtistStore'

const sorts = Object.keys(storeSorts) as StoreSort[]

export function SortMenu({ value, onChange }: { value: StoreSort; onChange: (sort: StoreSort) => void }) {
  const { t } = useTranslator('artistStore')
  const [anchor, setAnchor] = useState<HTMLElement | null>(null)
  return (
    <>
      <Button
        variant="text"
        size="small"
        aria-haspopup="menu"
        startIcon={<Icons.NarrowDown />}
        onClick={({ currentTarget }) => setAnchor(currentTarget)}
        sx={{ flexShrink: 0, mr: -2 }}
      >
        {t(value)}
      </Button>
      <Menu
        open={!!anchor}
        anchorEl={anchor}
        anchorOrigin={{ vertical: 'bottom', horizontal: 'right' }}
        transformOrigin={{ vertical: 'top', horizontal: 'right' }}
        onClose={() => setAnchor(null)}
        slotProps={{ paper: { sx: { width: 200 } } }}
      >
        {sorts.map((sort) => (
          <MenuItem
            key={sort}
            role="menuitemradio"
            aria-checked={sort === value}
            selected={sort === value}
            onClick={() => {
              setAnchor(null)
              onChange(sort)
            }}
            sx={{ justifyContent: 'space-between' }}
          >
            {t(sort)}
            {sort === value && <Icons.Check fontSize="small" />}
          </MenuItem>
        ))}
      </Menu>
    </>
  )
}
