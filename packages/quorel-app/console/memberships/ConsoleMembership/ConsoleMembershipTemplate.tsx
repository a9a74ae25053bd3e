import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsoleHeading } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { MoreMenu } from '#/console/shared/MoreMenu'
import { toPlanParam } from '#/console/shared/memberships/membershipProducts'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { MembershipProductCard } from '../MembershipProductCard'
import type { useConsoleMembership } from './useConsoleMembership'

export function ConsoleMembershipTemplate({
  state: { artist, products, requirePersonalInformation, canAdd },
  onChangeRequirePersonalInformation,
  onExportCsv,
}: ViewProps<typeof useConsoleMembership>) {
  const { t } = useTranslator('consoleMemberShip')
  const entries = [
    {
      label: t(requirePersonalInformation ? 'notCollectPersonalInfo' : 'collectPersonalInfo'),
      onClick: onChangeRequirePersonalInformation,
      disabled: !artist.data,
    },
    { label: t('exportCsv'), onClick: onExportCsv, disabled: !products.length },
  ]
  return (
    <ConsolePage menu margin bottomBar={<AddMembershipBar disabled={!canAdd} />}>
      <Stack sx={{ gap: 3, pt: 4, pb: 6 }}>
        <ConsoleHeading action={<MoreMenu entries={entries} />}>{t('title')}</ConsoleHeading>
        <PageState
          of={artist}
          placeholder={
            <Repeated times={2} spacing={6} aria-busy>
              <Skeleton variant="rectangular" height={280} />
            </Repeated>
          }
        >
          <Stack sx={{ gap: 6 }}>
            <MembershipSettingsSummary
              totalPlan={products.length}
              requirePersonalInformation={requirePersonalInformation}
            />
            {products.map((product) => (
              <MembershipProductCard key={product.productId ?? toPlanParam(product)} product={product} />
            ))}
          </Stack>
        </PageState>
      </Stack>
    </ConsolePage>
  )
}

function MembershipSettingsSummary(props: { totalPlan: number; requirePersonalInformation: boolean }) {
  const { t } = useTranslator('consoleMemberShip')
  return (
    <Stack sx={{ gap: 1, p: 4, borderRadius: 1, bgcolor: 'grey.50' }}>
      <Typography variant="body2">{t('addedPlanNumber', { number: props.totalPlan || '-' })}</Typography>
      <Typography variant="body2">
        {t('personalInfo')}
        {t(props.requirePersonalInformation ? 'collect' : 'uncollect')}
      </Typography>
    </Stack>
  )
}

function AddMembershipBar({ disabled }: { disabled: boolean }) {
  const { t } = useTranslator('consoleMemberShip')
  return (
    <Box sx={{ p: 3, textAlign: 'center' }}>
      <Button size="main" href={routes.ConsoleMembershipCreate} disabled={disabled}>
        {t('addMembership')}
      </Button>
    </Box>
  )
}
