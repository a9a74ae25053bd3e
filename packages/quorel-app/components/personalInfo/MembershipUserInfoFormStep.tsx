import { useLayoutEffect, useRef, useState } from 'react'
import { PhoneVerificationSheet } from '#/components/customer/PhoneNumberField'
import { FailureLine } from '#/components/states/FailureLine'
import { formatPhoneNumber } from '#/shell/data/amounts'
import { useCover } from '#/shell/navigation/covers'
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
    if ((await save(values))?.isPhoneNumberVerified) onCompleted()
    else setNeedVerifyPhoneNumber(true)
  }
  const enterAgain = () => setToConfirm(undefined)
  useCover(!!toConfirm, enterAgain)

  return (
    <div ref={frame}>
      <FailureLine error={error} />
      <PersonalInfoForm
        personalInfoForm={form}
        user={user}
        onSubmit={toConfirm ? submit : setToConfirm}
        onWrong={enterAgain}
        confirmation={
          toConfirm && (
            <PersonalInfoConfirmView
              values={toConfirm}
              isPhoneNumberVerified={user?.isPhoneNumberVerified}
              onBack={enterAgain}
            />
          )
        }
      />
      <PhoneVerificationSheet
        phoneNumber={formatPhoneNumber(toConfirm?.phoneNumber)}
        needVerifyPhoneNumber={needVerifyPhoneNumber}
        onChangeNeedVerifyPhoneNumber={setNeedVerifyPhoneNumber}
        onVerified={() => refresh().then(onCompleted)}
      />
    </div>
  )
}
