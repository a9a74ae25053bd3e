import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { MembershipPersonalInfoNotice } from '#/components/personalInfo/MembershipPersonalInfoNotice'
import { CenteredMessage } from '#/components/states/CenteredMessage'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { MembershipManagementCard } from './MembershipManagementCard'
import type { useMembershipManagement } from './useMembershipManagement'

export function MembershipManagementTemplate({
  state,
  onPressControl,
}: ViewProps<typeof useMembershipManagement>) {
  const { t } = useTranslator('membership')
  return (
    <BaseLayout margin header={{ title: t('title'), back: true, defaultBackPage: routes.Management }}>
      <PageMeta />
      <PageState of={state.page}>
        {({ organizationPatrons: memberships, isMembershipPersonalInformationRequired }) =>
          memberships?.length ? (
            <Stack sx={{ gap: 4, pt: 4, pb: 8 }}>
              <Typography variant="h4" component="h2">
                {t('planCurrently')}
              </Typography>
              {isMembershipPersonalInformationRequired && <MembershipPersonalInfoNotice visibleLink />}
              {memberships.map((membership) => (
                <MembershipManagementCard
                  key={membership.id}
                  membership={membership}
                  previewedPlanId={state.previewedPlanId}
                  onPressControl={(control) => onPressControl(membership, control)}
                />
              ))}
            </Stack>
          ) : (
            <CenteredMessage message={t('emptyMembershipMessage')} />
          )
        }
      </PageState>
    </BaseLayout>
  )
}
