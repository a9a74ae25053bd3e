/*
 * Checks the answers to missions and hands out rewards, for whole missions and for single steps.
 * Marks in the store, one per user and mission or step, record what is done. They are set before
 * the reward is given, so a repeated request doesn't pay twice. For missions, openMission must run
 * first, since it makes the checks and supplies the mark that accomplish sets.
 */
import { failure, words } from '../failures.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { giveItem, serialsOf } from './holdings.ts'
import { movePoints, moveTickets } from './points.ts'
import { missing, requireUser } from './shared.ts'

/**
 * NFKC turns full-width letters into plain ones, so "ＡＢＣ " and "abc" are equal. A missing text
 * becomes an empty one.
 */
const plain = (text: string | null | undefined) => text?.normalize('NFKC').trim().toLowerCase() ?? ''

function openMission(id: string, context: Context) {
  const user = requireUser(context)
  const mission = context.store.get('Mission', id)
  if (!mission?.isPublished) throw missing('Mission')
  const mark = `accomplish ${user.id} ${id}`
  // A mission that this user has already accomplished gives the same error as one that has
  // expired. Without an end date it stays open.
  if (context.store.marks.has(mark) || (mission.expiredAt ?? Infinity) < Date.now()) {
    throw failure('The mission is over.', {
      errorCode: 'MISSION_CLOSED',
      userMessage: words('このミッションは終了しています', 'This mission has ended.'),
    })
  }
  if ((mission.startedAt ?? 0) > Date.now()) {
    throw failure('The mission has not begun.', {
      errorCode: 'MISSION_NOT_STARTED',
      userMessage: words('このミッションはまだ始まっていません', 'This mission has not started yet.'),
    })
  }
  return { user, mission, mark }
}

function accomplish({ user, mission, mark }: ReturnType<typeof openMission>, context: Context) {
  const { store } = context
  store.marks.add(mark)
  const item = store.get('Item', mission.reward?.item?.itemId)
  if (item) giveItem(store, item, user.id)
  const ticket = mission.reward?.gachaTicket
  if (ticket) moveTickets(context, 'mission:reward', ticket.count ?? 0, ticket.gachaTicketId ?? '')
}

/**
 * Step rewards by type. getStepMissionReward looks the type up with ?., so an unlisted type gives
 * nothing and raises no error.
 */
const rewards: Record<string, (step: Row<'UserStepMission'>, context: Context) => void> = {
  prepaid_point: ({ step }, context) =>
    void movePoints(context, 'get:missionReward', step?.reward?.value ?? 0),
  gacha_ticket: ({ step }, context) =>
    void moveTickets(
      context,
      'mission:reward',
      step?.reward?.value ?? 0,
      step?.reward?.metadata?.gachaTicketId ?? '',
    ),
  item({ step }, context) {
    const item = context.store.get('Item', step?.reward?.metadata?.itemId)
    if (item) giveItem(context.store, item, requireUser(context).id)
  },
}

const rewardMark = ({ viewer }: Context, stepMissionId: string) => `reward ${viewer.id} ${stepMissionId}`

export const missions: Resolvers = {
  UserStepMission: {
    // Either the row itself says so or this viewer has a mark from getStepMissionReward, which
    // doesn't change the row.
    isRewardReceived: (mission, _, context) =>
      !!mission.isRewardReceived || context.store.marks.has(rewardMark(context, mission.id)),
  },

  Mutation: {
    answerQuizMission(_, { missionId, answer }, context) {
      const open = openMission(missionId, context)
      const { mission } = open
      const expected = (mission.content as { answer?: string } | null)?.answer
      // A mission of another type can't be solved here, whatever is sent. A wrong answer sets no
      // mark, so the user may try again.
      const correct = mission.type === 'quiz' && (!!mission.noAnswer || plain(answer) === plain(expected))
      if (correct) accomplish(open, context)
      return { missionId, correct, mission }
    },
    answerItemCollectMission(_, { missionId }, context) {
      const open = openMission(missionId, context)
      const { user, mission } = open
      const wanted = (mission.content as { items?: { itemId: string; requiredCount: number }[] } | null)
        ?.items
      const lackItems = (wanted ?? []).flatMap(({ itemId, requiredCount }) => {
        // With 3 required and 1 owned, 2 are reported as lacking. Items that are covered are left
        // out, so an empty list means that the mission is accomplished. The serials are counted
        // here, not used up.
        const lacking = requiredCount - serialsOf(context.store, itemId, user.id).length
        return lacking > 0 ? [{ itemId, requiredCount: lacking }] : []
      })
      const correct = mission.type === 'item_collect' && !lackItems.length
      if (correct) accomplish(open, context)
      return { missionId, correct, lackItems, mission }
    },
    getStepMissionReward(_, { stepMissionId }, context) {
      requireUser(context)
      const { store } = context
      const mission = store.get('UserStepMission', stepMissionId)
      const mark = rewardMark(context, stepMissionId)
      if (!mission?.isAccomplished) throw missing('Reward')
      // Asking again for a reward already received isn't an error: the mission is returned and
      // nothing more is given.
      if (!mission.isRewardReceived && !store.marks.has(mark)) {
        store.marks.add(mark)
        rewards[mission.step?.reward?.type ?? '']?.(mission, context)
      }
      return mission
    },
  },
}
