import { useQuery } from '@apollo/client/react'
import { useConfirm } from '#/components/overlays/confirm'
import { createPageHook } from '#/components/page'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { isCardRefusal, serviceFailure } from '#/shell/data/serviceFailure'
import { useLoaded } from '#/shell/data/useLoaded'
import type { Patron } from '../heldMembership'
import { questionText, termsText } from '../questionText'
import { usePlanChange } from '../usePlanChange'
import { MembershipsDocument } from './MembershipManagement.generated'
import { type MembershipControl, membershipCard } from './membershipCard'

export const useMembershipManagement = createPageHook(() => {
  const { t } = useTranslator('membership')
  const { showMessage } = useMessage()
  const { showModal } = usePersonalInfoModal()
  const confirm = useConfirm()
  const query = useQuery(MembershipsDocument)
  const page = useLoaded(query, (data) => data.user)
  const { askToUpgrade, downgrade, withdraw, stop, resume, previewedPlanId } = usePlanChange({
    place: 'MembershipTemplate',
    refetch: () => query.refetch(),
    refusalText: (_, error) => (isCardRefusal(serviceFailure(error)) ? undefined : t('error')),
  })

  function askForWhatIsOwed(patron?: Patron | null) {
    if (patron?.isPersonalInformationRequired) showModal?.()
  }

  function onPressControl(membership: Patron, control: MembershipControl) {
    const { otherCourse } = membershipCard(membership)
    const artistId = membership.artistId ?? ''
    const change = { artistId, planId: otherCourse?.planId ?? '' }
    const fee = { amount: otherCourse?.formattedAmount, date: membership.formattedExpiredAt }
    const question = { title: t('confirm'), cancelText: t('cancel') }
    const courseQuestion = { title: t('confirm'), okText: t('change'), cancelText: t('close') }

    const controls: Record<MembershipControl, () => unknown> = {
      upgrade: () =>
        askToUpgrade(
          change,
          (difference) => ({
            ...courseQuestion,
            content: termsText(
              t('yearCourseConfirmContent', { amount: formatAmount(difference) }),
              t('yearCourseConfirmFee', fee),
            ),
          }),
          askForWhatIsOwed,
        ),
      downgrade: () =>
        confirm({
          ...courseQuestion,
          content: termsText(t('monthCourseConfirmContent'), t('monthCourseConfirmFee', fee)),
          run: () => downgrade.send(change, askForWhatIsOwed),
        }),
      withdraw: () =>
        confirm({
          ...question,
          content: questionText(t('cancelChangeConfirmContent')),
          okText: t('stopSubscription'),
          run: () => withdraw.send({ artistId }),
        }),
      stop: () =>
        confirm({
          ...question,
          content: questionText(t('confirmContent')),
          okText: t('cancelUpdate'),
          run: () =>
            stop.send({ artistId }, (patron) => {
              showMessage(t('complete'))
              askForWhatIsOwed(patron)
            }),
        }),
      resume: () =>
        confirm({
          ...question,
          content: questionText(t('resumeConfirmContent')),
          okText: t('resumeSubscription'),
          run: () => resume.send({ artistId }),
        }),
    }
    if (!previewedPlanId) void controls[control]()
  }

  return { state: { page, previewedPlanId }, actions: { onPressControl } }
})
