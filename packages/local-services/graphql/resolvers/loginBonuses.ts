/*
 * Shows the login bonus campaigns and pays out today's bonus once for each viewer. A campaign is
 * on while todayTargetDate is set, and running guards both the queries and the payout. Marks in
 * the store record who has taken which day, and loginBonusUser reads them to work out what was
 * obtained.
 */
import { failure, words } from '../failures.ts'
import { loginBonusIds } from '../seeds/loginBonuses.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { movePoints, moveTickets } from './points.ts'
import { missing, requireUser } from './shared.ts'

type Campaign = keyof typeof loginBonusIds

/** Sets today's day of the campaigns that are named; null turns one off. */
export function setBonusDays(days: { [Name in Campaign]?: number | null }, store: Store) {
  for (const [name, id] of Object.entries(loginBonusIds)) {
    const day = days[name as Campaign]
    // Undefined leaves a campaign as it is, while null is stored and turns it off.
    if (day !== undefined) store.get('LoginBonus', id)!.todayTargetDate = day
  }
}

function running(id: string | null | undefined, { store, viewer }: Context) {
  const campaign = store.get('LoginBonus', id)
  // Guests get null as well, since a mark needs a user.
  return viewer.id && campaign?.todayTargetDate ? campaign : null
}

/**
 * The day is part of the mark, so moving todayTargetDate on opens the next bonus.
 */
const todaysMark = ({ id, todayTargetDate }: Row<'LoginBonus'>, { viewer }: Context) =>
  `bonus ${viewer.id} ${id} ${todayTargetDate}`

export const loginBonuses: Resolvers = {
  Query: {
    loginBonus: (_, __, context) => running(loginBonusIds.daily, context),
    continuousLoginBonus: (_, __, context) => running(loginBonusIds.consecutive, context),
  },

  LoginBonus: {
    // Everybody came on all the days before today.
    loginBonusUser(campaign, _, context) {
      const isTaken = context.store.marks.has(todaysMark(campaign, context))
      // On day 5 the bonuses 1 to 4 count as obtained, and the fifth joins them once it is taken.
      const lastDay = (campaign.todayTargetDate ?? 0) - (isTaken ? 0 : 1)
      return {
        id: `${campaign.id}-${context.viewer.id}`,
        obtainedBonuses: campaign.bonuses?.filter(({ bonusKey }) => Number(bonusKey) <= lastDay),
      }
    },
  },

  Mutation: {
    obtainLoginBonus(_, { inputs: { loginBonusId, bonusKey } }, context) {
      requireUser(context)
      const campaign = running(loginBonusId, context)
      const bonus = campaign?.bonuses?.find((entry) => entry.bonusKey === bonusKey)
      if (!campaign || !bonus) throw missing('Bonus')
      if (Number(bonusKey) !== campaign.todayTargetDate)
        throw failure("It is not today's bonus.", {
          userMessage: words('本日のボーナスではありません', "This is not today's bonus."),
        })

      const { marks } = context.store
      const mark = todaysMark(campaign, context)
      // A repeated call gets the campaign back without a second payout.
      if (marks.has(mark)) return campaign
      marks.add(mark)
      const { point, count, gachaTicketId } = bonus.metadata ?? {}
      // Points and tickets are independent, so one bonus can give both.
      if (point) movePoints(context, 'get:login', point)
      if (count) moveTickets(context, 'login:bonus', count, gachaTicketId ?? '')
      return campaign
    },
  },
}
