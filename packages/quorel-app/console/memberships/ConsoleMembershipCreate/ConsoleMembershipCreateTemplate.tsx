import { useWatch } from 'react-hook-form'
import type { ViewProps } from '#/components/page'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { MembershipFields } from '../membershipForm/MembershipFields'
import {
  type MembershipValues,
  membershipCreateDefaults,
  membershipCreateSchema,
} from '../membershipForm/membershipValues'
import { MembershipFeeFields } from './MembershipFeeFields'
import type { useConsoleMembershipCreate } from './useConsoleMembershipCreate'

export function ConsoleMembershipCreateTemplate({
  onSubmit,
  onCreated,
}: ViewProps<typeof useConsoleMembershipCreate>) {
  const { t } = useTranslator('consoleMembershipCreate')
  return (
    <ConsolePage back={routes.ConsoleMembership} title={t('title')} margin>
      <ConsoleForm
        namespace="consoleMembershipCreate"
        schema={membershipCreateSchema}
        defaultValues={membershipCreateDefaults}
        onSave={onSubmit}
        success={t('registerSubscriptionSuccess')}
        leave={onCreated}
        submit={{ validOnly: true, children: t('startMembership') }}
      >
        <NewMembershipFields />
      </ConsoleForm>
    </ConsolePage>
  )
}

function NewMembershipFields() {
  const { t } = useTranslator('consoleMembershipCreate')
  const hasYearlyPlan = useWatch<MembershipValues, 'plans'>({ name: 'plans' }).length === 2
  return (
    <MembershipFields
      heading={t('membershipTitle')}
      caption={t('titleDesc')}
      hasYearlyPlan={hasYearlyPlan}
      fees={<MembershipFeeFields hasYearlyPlan={hasYearlyPlan} />}
    />
  )
}
