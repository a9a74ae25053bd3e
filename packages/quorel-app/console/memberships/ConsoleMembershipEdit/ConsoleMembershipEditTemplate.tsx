import Typography from '@mui/material/Typography'
import type { ViewProps } from '#/components/page'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { FormSection } from '#/console/shared/formSections'
import type { MembershipProductView } from '#/console/shared/memberships/membershipProducts'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { MembershipFields } from '../membershipForm/MembershipFields'
import {
  membershipEditDefaults,
  membershipEditSchema,
  toMembershipTexts,
} from '../membershipForm/membershipValues'
import type { useConsoleMembershipEdit } from './useConsoleMembershipEdit'

export function ConsoleMembershipEditTemplate({
  state: { planId, product },
  onSubmit,
}: ViewProps<typeof useConsoleMembershipEdit>) {
  const { t } = useTranslator('consoleMembershipEdit')
  const plans = product.data?.plans ?? []
  return (
    <ConsolePage back={generatePath(routes.ConsoleMembershipDetail, { planId })} title={t('title')} margin>
      <ConsoleForm
        namespace="consoleMembershipEdit"
        schema={membershipEditSchema}
        defaultValues={membershipEditDefaults}
        edit={{ of: product, toValues: toMembershipTexts }}
        onSave={onSubmit}
        success={t('updateSubscriptionSuccess')}
        submit={{ validOnly: true, children: t('change') }}
      >
        <MembershipFields
          heading={t('membershipDesc')}
          caption={t('enterMembershipDesc')}
          hasYearlyPlan={plans.length > 1}
          fees={<FeeSummary plans={plans} />}
        />
      </ConsoleForm>
    </ConsolePage>
  )
}

function FeeSummary({ plans }: { plans: NonNullable<MembershipProductView['plans']> }) {
  const { t } = useTranslator('consoleMembershipEdit')
  return (
    <FormSection title={plans.map(({ interval }) => t(`${interval ?? 'month'}lyFee`)).join('/')}>
      <Typography sx={{ mb: 4 }}>
        {plans.map(({ formattedAmount }) => `${formattedAmount}${t('yen')}`).join('/')}
      </Typography>
    </FormSection>
  )
}
