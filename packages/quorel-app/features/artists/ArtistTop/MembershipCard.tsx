import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { Suspense } from 'react'
import { SectionBox } from '#/components/layout/boxes'
import { MembershipPlanStatusLabel } from '#/components/memberships/MembershipPlanStatusLabel'
import { owesInformation } from '#/components/memberships/premiumAccess'
import { onDemand, type ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { isMembershipBenefitHidden } from '#/shell/config/tenantTraits'
import { generatePath, routes } from '#/shell/navigation/routes'
import { benefitContent } from './membershipBenefit'
import type { useArtistTop } from './useArtistTop'

type State = ViewProps<typeof useArtistTop>['state']

const MembershipUnregisteredChip = onDemand(async () => ({
  default: (await import('#/components/personalInfo/MembershipUnregisteredChip')).MembershipUnregisteredChip,
}))

export function MembershipCard({ state }: { state: State }) {
  const { t } = useTranslator('artistTop')
  const { artist, artistId, membership, user } = state
  const patron = artist?.patron
  const isReduced = isMembershipBenefitHidden()
  const invitation = isReduced ? 'seeMember' : 'becomeMember'
  const button = (
    <Button
      size="main"
      href={generatePath(routes.ArtistMembership, { artistId })}
      {...(patron && { color: 'inherit', variant: 'outlined' })}
    >
      {t(patron ? 'seeOther' : invitation)}
    </Button>
  )
  if (isReduced) return <Stack sx={{ px: 5 }}>{button}</Stack>
  return (
    <SectionBox sx={{ px: 5 }}>
      <Card variant="outlined" component={Stack} spacing={4} sx={{ p: 5, borderRadius: 3 }}>
        <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
          <Typography variant="h4" component="h2" sx={{ flex: 1, overflowWrap: 'break-word' }}>
            {t('benefit')}
          </Typography>
          <Suspense>{owesInformation(patron, user) && <MembershipUnregisteredChip />}</Suspense>
          <MembershipPlanStatusLabel planRelationship={patron ? 'joined' : 'unjoined'} />
        </Stack>
        <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap' }}>
          {benefitContent(membership, patron)}
        </Typography>
        {button}
      </Card>
    </SectionBox>
  )
}
