/*
 * Creates, updates and deletes the missions of the current artist. Creating and updating share one
 * path: changed merges the input into a copy of the mission, checks the dates, and has toContent
 * and toReward build the nested parts. The store is written after that, so refused input leaves
 * the stored mission as it was. Throughout, undefined means not sent and null means cleared.
 */
import type {
  MissionContentInput,
  MissionRewardInput,
  UpdateMissionInput,
} from '../../../quorel-app/schema/types.generated.ts'
import { failure, words } from '../failures.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { ownItem } from './items.ts'
import { assignSent, missing } from './shared.ts'
import { keptOrNew } from './uploads.ts'

/**
 * Without the id, a mission that isn't stored yet can go through the same functions as a stored
 * one.
 */
type Mission = Omit<Row<'Mission'>, 'id'>
type Content = { answer?: string | null; image?: { uri?: string | null } | null; items?: unknown }

/**
 * The types that have content, with its initial form. For other types toContent returns null.
 */
const emptyContents: Record<string, object> = {
  quiz: { __typename: 'QuizContent', answer: '', image: null },
  item_collect: { __typename: 'ItemCollectContent', items: [], image: null },
}

function toContent(sent: MissionContentInput | null | undefined, mission: Mission) {
  const empty = emptyContents[mission.type ?? '']
  if (!empty) return null
  // Sending null starts again from the empty form. Otherwise the stored content is laid over it,
  // so fields that weren't sent survive.
  const content: Content = { ...empty, ...(sent !== null && mission.content) }
  const { image, ...rest } = sent ?? {}
  // An image without a uri removes the present one, while leaving the image out keeps it.
  if (image !== undefined) content.image = image?.uri ? keptOrNew(image.uri, [content.image]) : null
  return assignSent(content, rest)
}

function toReward(sent: MissionRewardInput | null, { reward }: Mission, context: Context) {
  if (!sent) return null
  const { item, gachaTicket } = sent
  const itemId = item && ownItem(item.id ?? '', context).id
  // A ticket reward keeps the id it had, or gets a new one the first time. The && passes null and
  // undefined through unchanged, so that clearing and not sending stay distinct.
  return assignSent(
    { item: null, gachaTicket: null, ...reward },
    {
      item: itemId && { id: itemId, itemId },
      gachaTicket: gachaTicket && { id: reward?.gachaTicket?.id ?? crypto.randomUUID(), ...gachaTicket },
    },
  )
}

/**
 * Null, undefined and empty text are returned as they are; anything else becomes milliseconds.
 */
const toTime = (text?: string | null) => (text ? Date.parse(text) : text)

/** The mission as it would be. What isn't sent stays, but for the area. */
function changed(stored: Mission, inputs: UpdateMissionInput, context: Context) {
  const { content, reward, gpsData = null, startedAt, expiredAt, ...plain } = inputs
  const mission = assignSent(
    { ...stored },
    { ...plain, gpsData, startedAt: toTime(startedAt), expiredAt: toTime(expiredAt) },
  )
  // Compares the merged dates, so a new end sent alone is checked against the stored start. A
  // missing date sets no limit, and equal dates pass.
  if ((mission.expiredAt ?? Infinity) < (mission.startedAt ?? -Infinity)) {
    const message = words(
      '終了日時は開始日時より後にしてください。',
      'Please enter an end that is after the start.',
    )
    throw failure('The mission ends before it starts.', {
      details: [{ path: ['expiredAt'], type: 'date.min', message }],
    })
  }
  const newContent = toContent(content, mission)
  // noAnswer follows from the merged content: a quiz without an answer accepts whatever is sent in
  // answerQuizMission.
  return assignSent(mission, {
    content: newContent,
    noAnswer: mission.type === 'quiz' && !newContent?.answer,
    reward: reward === undefined ? undefined : toReward(reward, mission, context),
  })
}

function ownMission(id: string, context: Context) {
  const artist = currentArtist(context)
  const mission = context.store.get('Mission', id)
  // Another artist's mission gives the same error as an id that doesn't exist.
  if (mission?.artistId !== artist.id) throw missing('Mission')
  return mission
}

export const missionEditing: Resolvers = {
  Mutation: {
    createMission(_, { inputs }, context) {
      // The starting point for what the input leaves out: an unpublished quiz without dates or
      // reward.
      const blank: Mission = {
        artistId: currentArtist(context).id,
        type: 'quiz',
        title: '',
        description: '',
        isPublished: false,
        createdAt: Date.now(),
        startedAt: null,
        expiredAt: null,
        reward: null,
      }
      return context.store.insert('Mission', changed(blank, inputs, context))
    },
    updateMission(_, { id, inputs }, context) {
      const mission = ownMission(id, context)
      return Object.assign(mission, changed(mission, inputs, context))
    },
    deleteMission(_, { id }, context) {
      const mission = ownMission(id, context)
      context.store.remove('Mission', id)
      return mission
    },
  },
}
