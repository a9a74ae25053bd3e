import { useMutation, useQuery } from '@apollo/client/react'
import { useMessage } from '#/i18n/messages'
import type { BonusCampaign } from './bonusDay'
import { LoginBonusModalDocument, ObtainLoginBonusDocument } from './LoginBonus.generated'

export function useLoginBonus() {
  const { showError } = useMessage()
  // What the device has stored may be yesterday's offer.
  const { data } = useQuery(LoginBonusModalDocument, {
    fetchPolicy: 'network-only',
    nextFetchPolicy: 'cache-first',
  })
  const [obtainLoginBonus] = useMutation(ObtainLoginBonusDocument)

  /** Takes today's entry of a campaign. A failure is shown, and answered with false. */
  async function obtainToday({ id, todayTargetDate }: BonusCampaign) {
    try {
      await obtainLoginBonus({
        variables: { inputs: { loginBonusId: id, bonusKey: String(todayTargetDate) } },
      })
      return true
    } catch (error) {
      showError(error)
      return false
    }
  }

  return { loginBonus: data?.loginBonus, continuousLoginBonus: data?.continuousLoginBonus, obtainToday }
}
