import { useQuery } from '@apollo/client/react'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import type { BonusCampaign } from './bonusDay'
import { LoginBonusModalDocument, ObtainLoginBonusDocument } from './LoginBonus.generated'

export function useLoginBonus() {
  // What the device has stored may be yesterday's offer.
  const { data } = useQuery(LoginBonusModalDocument, {
    fetchPolicy: 'network-only',
    nextFetchPolicy: 'cache-first',
  })
  const { charge } = useCharge(ObtainLoginBonusDocument, {
    keyed: false,
    // Its dialog lies over every page, and says what was given.
    elsewhere: () => null,
    async recover({ inputs }, ask) {
      const { loginBonus, continuousLoginBonus } = await ask(LoginBonusModalDocument)
      const campaign = [loginBonus, continuousLoginBonus].find((one) => one?.id === inputs.loginBonusId)
      return campaign?.loginBonusUser?.obtainedBonuses?.some(({ bonusKey }) => bonusKey === inputs.bonusKey)
    },
  })

  /** Takes today's entry of a campaign, which then has it among the obtained ones. A failure is shown. */
  const obtainToday = async ({ id, todayTargetDate }: BonusCampaign) =>
    showChargeFailure(await charge({ inputs: { loginBonusId: id, bonusKey: String(todayTargetDate) } }))

  return { loginBonus: data?.loginBonus, continuousLoginBonus: data?.continuousLoginBonus, obtainToday }
}
