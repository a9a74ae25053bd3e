import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { PreSaleLotteryDetailFragment } from '#/api/fragments/pre-sales.generated'
import { StatusPill } from '#/components/chips/StatusPill'
import { StepButtons } from '#/components/layout/StepButtons'
import { OrderSection } from '#/components/orders/OrderSection'
import { Fact, Facts } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { findProductByPlanId } from '#/shell/data/memberships'
import { generatePath, routes } from '#/shell/navigation/routes'

interface Props {
  preSale: PreSaleLotteryDetailFragment
  onOpenMembership: () => void
}

/** The membership that a lottery asks for, and how the fan stands to it. */
export function LotteryConditionSection({
  preSale: { artist, planId, isAccessible },
  onOpenMembership,
}: Props) {
  const { t } = useTranslator('lotteryDetail')
  const required = findProductByPlanId(artist, planId)
  const held = findProductByPlanId(artist, artist?.patron?.subscription?.planId)
  return (
    <OrderSection title={t('condition')}>
      <Facts>
        <Stack sx={{ gap: 1 }}>
          <Stack direction="row" sx={{ alignItems: 'center', gap: 1, color: 'primary.main' }}>
            <Icons.MembersOnly fontSize="small" sx={{ color: 'inherit' }} />
            <Typography variant="subtitle1" component="p" color="inherit">
              {t('isPremium')}
            </Typography>
          </Stack>
          <Typography variant="body2">
            {required?.title}
            {t('membershipLimited')}
          </Typography>
        </Stack>
        {isAccessible ? (
          <Fact label={t('planTitle')}>
            <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
              {held?.title}
              <StatusPill tone="primary">{t('joined')}</StatusPill>
            </Stack>
          </Fact>
        ) : (
          <Fact label={t('membershipBenefit')}>{required?.content}</Fact>
        )}
        {isAccessible && <Fact label={t('updatedAt')}>{artist?.patron?.formattedUpdatedAt}</Fact>}
      </Facts>
      {!isAccessible && artist && (
        <StepButtons
          main={{
            children: t('seeDetail'),
            href: generatePath(routes.ArtistMembership, { artistId: artist.id }),
            onClick: onOpenMembership,
          }}
        />
      )}
    </OrderSection>
  )
}
