import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Typography from '@mui/material/Typography'
import { Close, Select } from '../iconButtons/iconButtons.ts'

interface SelectCardProps<Value> {
  variant?: 'default' | 'selecting' | 'selected'
  content: { value: Value; label: { main: string; sub?: string } }
  onClickCard?: (value: Value) => void
  onClickSelectIcon?: (value: Value) => void
  onClickCloseIcon?: (value: Value) => void
}

export function SelectCard<Value>({
  variant = 'default',
  content: { value, label },
  onClickCard,
  onClickSelectIcon,
  onClickCloseIcon,
}: SelectCardProps<Value>) {
  const corner = { position: 'absolute', top: 8, right: 8 } as const

  return (
    <Card
      elevation={2}
      sx={{
        position: 'relative',
        width: { xs: 295, md: 496 },
        borderRadius: '4px',
        backgroundImage: 'none',
        bgcolor: variant === 'default' ? 'common.white' : 'primary.light',
        // Both grounds stay light in the dark palette.
        color: ({ palette }) => (palette.mode === 'dark' ? palette.grey[50] : palette.text.primary),
      }}
    >
      <CardActionArea onClick={() => onClickCard?.(value)}>
        <Box
          sx={{
            boxSizing: 'border-box',
            height: { xs: 72, md: 88 },
            px: { xs: 4, md: 7 },
            py: { xs: 3, md: 4 },
          }}
        >
          <Typography
            variant="h4"
            component="div"
            color="inherit"
            noWrap
            sx={{ pr: variant === 'default' ? 0 : 7 }}
          >
            {label.main}
          </Typography>
          <Typography variant="body2" color="inherit" noWrap sx={{ mt: 1 }}>
            {label.sub}
          </Typography>
        </Box>
      </CardActionArea>
      {variant === 'selecting' && (
        <Select
          color="primary.main"
          aria-label={label.main}
          onClick={() => onClickSelectIcon?.(value)}
          sx={corner}
        />
      )}
      {variant === 'selected' && (
        <Close
          color="inherit"
          aria-label={label.main}
          onClick={() => onClickCloseIcon?.(value)}
          sx={corner}
        />
      )}
    </Card>
  )
}
