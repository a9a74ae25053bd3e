import { SettingPageFrame } from '#/components/layout/SettingPageFrame'
import type { ViewProps } from '#/components/page'
import { MembershipPersonalInfoNotice } from '#/components/personalInfo/MembershipPersonalInfoNotice'
import { PersonalInfoForm, usePersonalInfoForm } from '#/components/personalInfo/PersonalInfoForm'
import { type PersonalInfoValues, toPersonalInfoValues } from '#/components/personalInfo/personalInfoValues'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import type { usePersonalInfoSettings } from './usePersonalInfoSettings'

export function PersonalInfoSettingsTemplate({
  state: { error, ...state },
  onSubmit,
  ...verification
}: ViewProps<typeof usePersonalInfoSettings>) {
  const { t } = useTranslator('personalInfoSettings')
  const form = usePersonalInfoForm(state.user)

  async function submit(values: PersonalInfoValues) {
    const saved = await onSubmit(values)
    if (saved) form.reset(toPersonalInfoValues(saved))
  }

  return (
    <SettingPageFrame margin title={t('title')} parent={routes.AccountSetting}>
      <FailureLine error={error} />
      {state.user?.isMembershipPersonalInformationRequired && <MembershipPersonalInfoNotice />}
      <PersonalInfoForm
        {...state}
        {...verification}
        personalInfoForm={form}
        visibleMoreInfo
        onSubmit={submit}
      />
    </SettingPageFrame>
  )
}
