import Snackbar from '@mui/material/Snackbar'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import { memo } from 'react'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { HelpLink } from '#/components/links/HelpLink'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'

/** So much of the comments lies under it on a narrow screen. */
export const guidelineHeight = 96

interface Props {
  open: boolean
  setOpen: (open: boolean) => void
}

export const LiveGuidelineSnackbar = memo(function LiveGuidelineSnackbar({ open, setOpen }: Props) {
  const { t } = useTranslator('liveDetail')
  return (
    <Snackbar
      open={open}
      anchorOrigin={{ vertical: 'bottom', horizontal: 'center' }}
      sx={{
        '&&': {
          bottom: `calc(70px + ${safeAreaInsets.safeAreaBottom})`,
          left: 12,
          right: 12,
          transform: 'none',
        },
        maxWidth: 576,
        mx: 'auto',
        '& .MuiSnackbarContent-root': { flexGrow: 1, flexWrap: 'nowrap' },
      }}
      message={
        <Typography variant="caption" color="inherit">
          <HelpLink
            href={helpPageUrl('liveStream')}
            sx={{ color: 'inherit', textDecorationColor: 'inherit' }}
          >
            {t('prefixGuideline')}
          </HelpLink>
          {t('suffixGuideline')}
        </Typography>
      }
      action={
        <IconButton.Close
          size="small"
          color="inherit"
          aria-label={t('close')}
          onClick={() => setOpen(false)}
        />
      }
    />
  )
})
