import { useLayoutEffect, useRef, useState } from 'react'
import { PhoneVerificationSheet } from '#/components/customer/PhoneNumberField'
import { BoundForm } from '#/components/forms/Form'
import { FailureLine } from '#/components/states/FailureLine'
import { formatPhoneNumber } from '#/shell/data/amounts'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { PersonalInfoConfirmView } from './PersonalInfoConfirmView'
import { PersonalInfoForm, usePersonalInfoForm } from './PersonalInfoForm'
import type { PersonalInfoValues } from './personalInfoValues'
import { usePersonalInfo } from './usePersonalInfo'

/** Entry, confirmation and, for a number that isn't verified, the code. */
export function MembershipUserInfoFormStep({ onCompleted }: { onCompleted: () => void }) {
  const { user, error, save, refresh } = usePersonalInfo()
  const form = usePersonalInfoForm(user, true)
  const [toConfirm, setToConfirm] = useState<PersonalInfoValues>()
  const [needVerifyPhoneNumber, setNeedVerifyPhoneNumber] = useState(false)

  const frame = useRef<HTMLDivElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step is read from its top
  useLayoutEffect(() => void frame.current?.closest('.BaseLayout')?.scrollTo(0, 0), [toConfirm])

  async function submit(values: PersonalInfoValues) {
    try {
      if ((await save(values))?.isPhoneNumberVerified) onCompleted()
      else setNeedVerifyPhoneNumber(true)
    } catch (refusal) {
      // The form puts these at their fields.
      if (serviceFailure(refusal).details.length) setToConfirm(undefined)
      throw refusal
    }
  }

  return (
    <div ref={frame}>
      <FailureLine error={error} />
      {toConfirm ? (
        <BoundForm form={form} namespace="personalInfoSettings" onSubmit={submit}>
          <PersonalInfoConfirmView
            values={toConfirm}
            isPhoneNumberVerified={user?.isPhoneNumberVerified}
            onBack={() => setToConfirm(undefined)}
          />
        </BoundForm>
      ) : (
        <PersonalInfoForm personalInfoForm={form} user={user} onSubmit={setToConfirm} />
      )}
      <PhoneVerificationSheet
        phoneNumber={formatPhoneNumber(toConfirm?.phoneNumber)}
        needVerifyPhoneNumber={needVerifyPhoneNumber}
        onChangeNeedVerifyPhoneNumber={setNeedVerifyPhoneNumber}
        onVerified={() => refresh().then(onCompleted)}
      />
    </div>
  )
}
