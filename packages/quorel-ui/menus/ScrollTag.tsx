import Box from '@mui/material/Box'
import Chip from '@mui/material/Chip'
import Typography from '@mui/material/Typography'

interface ScrollTagProps<Value> {
  tags: readonly { value: Value; label: string; disabled?: boolean }[]
  value?: Value | null
  onClick?: (value: Value) => void
}

export function ScrollTag<Value>({ tags, value, onClick }: ScrollTagProps<Value>) {
  return (
    <Box
      sx={{ py: 2, overflow: 'auto', scrollbarWidth: 'none', '&::-webkit-scrollbar': { display: 'none' } }}
    >
      <Box sx={{ display: 'flex', gap: 2, width: 'max-content' }}>
        {tags.map((tag, index) => {
          const selected = tag.value === value
          return (
            <Chip
              key={index}
              variant={selected ? 'filled' : 'outlined'}
              color={selected ? 'primary' : 'default'}
              disabled={tag.disabled}
              aria-pressed={selected}
              onClick={() => onClick?.(tag.value)}
              label={
                <Typography variant="subtitle1" component="span" noWrap color="inherit">
                  {tag.label}
                </Typography>
              }
              sx={{
                height: 28,
                borderRadius: '16px',
                border: '1px solid',
                '&, &:hover, &.Mui-focusVisible': selected
                  ? { bgcolor: 'primary.main', borderColor: 'primary.main', color: 'background.default' }
                  : {
                      bgcolor: tag.disabled ? 'transparent' : 'background.default',
                      borderColor: 'grey.100',
                      color: 'text.hint',
                    },
              }}
            />
          )
        })}
      </Box>
    </Box>
  )
}
