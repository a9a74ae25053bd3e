import { BonusType } from '#/api/enumerations/missions'
import type { BonusElementFragment, ConsecutiveLoginBonusModalFragment } from './LoginBonus.generated'

export type Bonus = BonusElementFragment
export type BonusCampaign = ConsecutiveLoginBonusModalFragment

export const isOfDay = (bonus: Bonus, day: number | null | undefined) => Number(bonus.bonusKey) === day

/** What the calendar offers today. A day without a bonus shows the next one instead. */
export function bonusDay({ bonuses, loginBonusUser, todayTargetDate }: BonusCampaign) {
  const days = bonuses ?? []
  const index = days.findIndex((bonus) => isOfDay(bonus, todayTargetDate))
  const today = days[index]
  const isEmptyDay = today?.type === BonusType.NoBonus
  const later = isEmptyDay ? days.slice(index + 1) : []
  const nextBonus = later.find(({ type }) => type !== BonusType.NoBonus)
  const next = nextBonus && { bonus: nextBonus, inDays: later.indexOf(nextBonus) + 1 }

  return {
    today,
    next,
    isOpen: !loginBonusUser?.obtainedBonuses?.some((bonus) => isOfDay(bonus, todayTargetDate)),
    button: !todayTargetDate ? 'close' : isEmptyDay ? 'next' : 'getBonus',
    isDisabled: isEmptyDay && !next,
  } as const
}
