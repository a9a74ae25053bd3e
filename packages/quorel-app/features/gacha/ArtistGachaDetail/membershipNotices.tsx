import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons, TextLink } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

type MembershipType = 'planOnly' | 'allMembership'

const line = { display: 'flex', alignItems: 'center', gap: 1, color: 'primary.main' }

interface NoticeProps {
  type: MembershipType
  artistId: string
  displayName?: string | null
  planName?: string | null
}

export function GachaMembershipNotice({ type, artistId, displayName, planName }: NoticeProps) {
  const { t } = useTranslator('gachaDetail')
  return (
    <Stack spacing={1} sx={{ p: 4, borderRadius: 2, bgcolor: 'grey.50' }}>
      <Box sx={line}>
        <Icons.Info color="primary" fontSize="small" />
        <Typography variant="subtitle1" component="h2" color="inherit">
          {t(`${type}Title`)}
        </Typography>
      </Box>
      <Typography variant="caption">
        {t(`${type}Desc`, { displayName: displayName ?? '', planName: planName ?? '' })}
      </Typography>
      <TextLink
        variant="caption"
        href={generatePath(routes.ArtistMembership, { artistId })}
        sx={{ alignSelf: 'flex-end' }}
      >
        {t('membershipDetail')}
      </TextLink>
    </Stack>
  )
}

export function GachaMembershipLabel({ type }: { type: MembershipType }) {
  const { t } = useTranslator('gachaDetail')
  return (
    <Box sx={{ ...line, justifyContent: 'flex-end' }}>
      <Icons.MembersOnly color="primary" sx={{ fontSize: 16 }} />
      <Typography variant="caption" color="inherit">
        {t(`${type}Label`)}
      </Typography>
    </Box>
  )
}
