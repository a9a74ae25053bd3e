import Avatar from '@mui/material/Avatar'
import AvatarGroup from '@mui/material/AvatarGroup'
import Card from '@mui/material/Card'
import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons, TextLink } from 'quorel-ui'
import { MembershipPlanStatus } from '#/api/enumerations/memberships'
import { chipColors } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'
import { Fact } from '#/components/sections/Facts'
import {
  isPublished,
  type MembershipProductView,
  membersOf,
  toPlanParam,
} from '#/console/shared/memberships/membershipProducts'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

const { Active, Inactive } = MembershipPlanStatus
const unpublished = { ...chipColors.grey, text: 'unpublish', height: 16 }
const chips = {
  active: { ...chipColors.primary, text: 'published', height: 16 },
  closed: unpublished,
  inactive: unpublished,
  stopped: unpublished,
}

const MembershipPlanPublishChip = ({ status }: { status: MembershipPlanStatus }) => (
  <StatusChip namespace="consoleMembershipDetail" table={chips} value={status} />
)

type Props = { product: MembershipProductView; isDetail?: boolean }

export function MembershipProductCard({ product, isDetail }: Props) {
  const { t } = useTranslator('consoleMembershipDetail')
  const plans = product.plans ?? []
  return (
    <Card
      component="section"
      variant="outlined"
      sx={{ display: 'grid', gap: 4, p: 4, overflowWrap: 'anywhere' }}
    >
      <Stack direction="row" sx={{ alignItems: 'baseline', justifyContent: 'space-between', gap: 3 }}>
        <Typography variant="h4" component="h2">
          {product.title}
        </Typography>
        <MembershipPlanPublishChip status={isPublished(product) ? Active : Inactive} />
      </Stack>
      <Fact label={plans.map(({ interval }) => t(interval ?? 'month')).join('/')}>
        <Typography variant="h4" component="p" sx={{ whiteSpace: 'pre-wrap' }}>
          {plans.map(({ formattedAmount }) => t('circle', { number: formattedAmount })).join('/')}
        </Typography>
      </Fact>
      <Divider />
      <Fact label={t('explanation')}>{product.content}</Fact>
      {product.annualContent && <Fact label={t('explanationAnnual')}>{product.annualContent}</Fact>}
      {!isDetail && (
        <>
          <Divider />
          <MembersAndLink product={product} />
        </>
      )}
    </Card>
  )
}

function MembersAndLink({ product }: Props) {
  const { t } = useTranslator('consoleMembershipDetail')
  const { shown, patronCount } = membersOf(product)
  const planId = toPlanParam(product)
  return (
    <Stack direction="row" sx={{ alignItems: 'center', gap: 2, minHeight: 40 }}>
      {shown.length > 0 && (
        <AvatarGroup>
          {shown.map(({ id, user }) => (
            <Avatar
              key={id}
              src={user?.avatar?.smallUri ?? undefined}
              alt=""
              sx={{ width: 36, height: 36 }}
            />
          ))}
        </AvatarGroup>
      )}
      <Typography variant="caption" color="textSecondary" sx={{ flex: 1 }}>
        {shown.length ? patronCount > 0 && t('patronCount', { patronCount }) : t('noMembership')}
      </Typography>
      {planId && (
        <TextLink
          href={generatePath(routes.ConsoleMembershipDetail, { planId })}
          variant="body2"
          color="primary"
          sx={{ display: 'flex', alignItems: 'center', gap: 1, py: 2 }}
        >
          {t('detail')}
          <Icons.RightArrow fontSize="small" sx={{ color: 'inherit' }} />
        </TextLink>
      )}
    </Stack>
  )
}
