import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import type { ReactNode } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { linkTo } from '#/shell/navigation/openLink'

export function RankingHelpButton() {
  const { t } = useTranslator('frame')
  return <IconButton.Help color="primary.main" aria-label={t('help')} {...linkTo(helpPageUrl('ranking'))} />
}

/** What stands under the tab of one period. */
export const RankingPanel = ({ note, children }: { note?: string; children: ReactNode }) => (
  <Stack useFlexGap spacing={2} sx={{ py: 3 }}>
    {note && (
      <Typography variant="caption" sx={{ color: 'text.hint' }}>
        {note}
      </Typography>
    )}
    {children}
  </Stack>
)

export const RankingHeading = ({ children }: { children: string }) => (
  <Typography variant="h6" component="h2" color="textSecondary" sx={{ pt: 2 }}>
    {children}
  </Typography>
)
