import Link from '@mui/material/Link'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { useSafeAreaFooterProps } from './safeArea'
import { safeAreaInsets } from './styleMixins'

const documents = [
  ['termsOfService', 'terms'],
  ['privacyPolicy', 'privacy'],
  ['companyProfile', 'company'],
] as const

export function ConsoleFooter() {
  const { t } = useTranslator()
  useSafeAreaFooterProps({ safeArea: true })
  return (
    <Stack
      component="footer"
      spacing={3}
      sx={{
        alignItems: 'center',
        bgcolor: 'grey.50',
        pt: 6,
        pb: `calc(24px + ${safeAreaInsets.safeAreaBottom})`,
      }}
    >
      <Stack direction="row" sx={{ flexWrap: 'wrap', justifyContent: 'center', columnGap: 5, px: 4 }}>
        {documents.map(([text, topic]) => (
          <Link
            key={topic}
            href={helpPageUrl(topic)}
            target="_blank"
            rel="noopener"
            variant="subtitle1"
            color="textSecondary"
          >
            {t(text)}
          </Link>
        ))}
      </Stack>
      <Typography variant="overline" color="textSecondary">
        © {runtimeConfig.appName}
      </Typography>
    </Stack>
  )
}
