import { chipColors, Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'
import type { PlanRelationship } from '#/schema/types.generated'

const joined = {
  texts: { month: 'monthJoining', year: 'yearJoining', none: 'Joining' },
  sx: chipColors.primary,
} as const
const planned = {
  texts: { month: 'monthJoinPlanLabel', year: 'yearJoinPlanLabel', none: 'JoinPlanLabel' },
  sx: chipColors.light,
} as const
const other = {
  texts: { month: 'non-member', year: 'non-member', none: 'non-member' },
  sx: { bgcolor: 'grey.50', color: 'text.hint' },
} as const

const looks: Partial<Record<PlanRelationship, typeof joined | typeof planned>> = {
  forJoinedLower: planned,
  forJoinedUpper: planned,
  forLeave: joined,
  joined,
  stopping: joined,
  konbini_waitingPayment: joined,
  konbini_joined: joined,
}

interface MembershipPlanStatusLabelProps {
  planRelationship?: PlanRelationship | null
  interval?: string | null
}

export function MembershipPlanStatusLabel({ planRelationship, interval }: MembershipPlanStatusLabelProps) {
  const { t } = useTranslator('artistMembership')
  if (!planRelationship) return null
  const { texts, sx } = looks[planRelationship] ?? other
  const course = interval === 'month' || interval === 'year' ? interval : 'none'
  return <Label sx={{ height: 16, px: 1, ...sx }}>{t(texts[course])}</Label>
}
