import Box from '@mui/material/Box'
import { useTheme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { Icons, themes } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'

const steps = ['preparingToShip', 'deliveryCompleted'] as const

export function DeliveryProgressStepper({ step }: { step: 0 | 1 }) {
  const { t } = useTranslator('deliveryManagement')
  const theme = useTheme()
  const { grey, text } = (theme.palette.mode === 'dark' ? theme : themes.artistTheme).palette
  const shadeOf = (index: number) => grey[index <= step ? 900 : 100]
  const line = {
    content: '""',
    position: 'absolute',
    top: 9,
    left: 'calc(25% + 5px)',
    right: 'calc(25% + 5px)',
    height: 2,
    borderRadius: 1,
    bgcolor: shadeOf(1),
  }
  return (
    <Box component="ol" sx={{ position: 'relative', display: 'flex', m: 0, p: 0, '&::before': line }}>
      {steps.map((name, index) => (
        <Box
          key={name}
          component="li"
          aria-current={index === step && 'step'}
          sx={{
            position: 'relative',
            flex: 1,
            display: 'grid',
            gridTemplateRows: '20px auto',
            placeItems: 'center',
            gap: 2,
          }}
        >
          {index === step ? (
            <Icons.Selected
              fontSize="small"
              sx={{ color: grey[900], bgcolor: 'background.default', borderRadius: '50%' }}
            />
          ) : (
            <Box sx={{ width: 10, height: 10, borderRadius: '50%', bgcolor: shadeOf(index) }} />
          )}
          <Typography
            variant="subtitle2"
            component="span"
            sx={{ color: index === step ? text.primary : text.disabled }}
          >
            {t(name)}
          </Typography>
        </Box>
      ))}
    </Box>
  )
}
