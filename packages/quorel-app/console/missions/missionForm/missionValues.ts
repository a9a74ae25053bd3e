import { MissionType } from '#/api/enumerations/missions'
import type { ConsoleMissionBoxFragment } from '#/api/fragments/missions.generated'
import { parseDateTime } from '#/i18n/formats'
import type { CreateMissionInput } from '#/schema/types.generated'

export type StoredMission = ConsoleMissionBoxFragment

/** A stored time stays a number until the picker writes its text, and so keeps its seconds. */
type Time = number | string | null

export interface MissionValues {
  title: string
  description: string
  type: MissionType
  content: {
    answer?: string
    image?: { uri: string }
    items?: { itemId: string | null; requiredCount: number | null }[]
  }
  isNoQuiz: boolean
  hasCheckIn: boolean
  gpsData: { latitude: number; longitude: number; approximateAddress: string; radius: string }
  reward: {
    item: { id: string } | null
    gachaTicket: { gachaTicketId: string | null; count: number | null } | null
  }
  isGachaTicket: boolean
  startedAt: Time
  expiredAt: Time
}

export const noArea = { latitude: 0, longitude: 0, approximateAddress: '', radius: '' }

const noQuiz = { answer: '', image: { uri: '' } }

export const newMission: MissionValues = {
  title: '',
  description: '',
  type: MissionType.Quiz,
  content: noQuiz,
  isNoQuiz: false,
  hasCheckIn: false,
  gpsData: noArea,
  reward: { item: { id: '' }, gachaTicket: null },
  isGachaTicket: false,
  startedAt: null,
  expiredAt: null,
}

export const quizOf = ({ content }: StoredMission) =>
  content && 'answer' in content
    ? { answer: content.answer ?? '', image: { uri: content.image?.uri ?? '' } }
    : noQuiz

function contentOf(mission: StoredMission): MissionValues['content'] {
  const { type, content } = mission
  if (type === MissionType.Quiz) return quizOf(mission)
  if (!content || !('items' in content)) return {}
  return { items: content.items?.map(({ itemId, requiredCount }) => ({ itemId, requiredCount })) }
}

/** What one window switches off must not get the other one's details. */
export const togetherInMission = [
  ['hasCheckIn', 'gpsData'],
  ['isNoQuiz', 'content'],
  ['isGachaTicket', 'reward'],
]

export function toMissionValues(mission: StoredMission): MissionValues {
  const { gpsData, reward } = mission
  const { answer, image } = quizOf(mission)
  const ticket = reward?.gachaTicket
  return {
    title: mission.title ?? '',
    description: mission.description ?? '',
    type: mission.type ?? MissionType.Quiz,
    content: contentOf(mission),
    isNoQuiz: !answer && !image.uri,
    hasCheckIn: !!gpsData,
    gpsData: {
      latitude: gpsData?.latitude ?? 0,
      longitude: gpsData?.longitude ?? 0,
      approximateAddress: gpsData?.approximateAddress ?? '',
      radius: gpsData ? String(gpsData.radius ?? 0) : '',
    },
    reward: {
      item: reward?.item || !ticket ? { id: reward?.item?.id ?? '' } : null,
      gachaTicket: ticket ? { gachaTicketId: ticket.gachaTicketId, count: ticket.count } : null,
    },
    isGachaTicket: !!ticket,
    startedAt: mission.startedAt,
    expiredAt: mission.expiredAt,
  }
}

/** The metres in the field's text, without its mask's blanks and unit. */
export const parseRadiusText = (text: string) => Number(text.replace(/[a-z\s]/g, ''))

export const toMissionGpsDataInput = (gpsData: MissionValues['gpsData'] | null) =>
  gpsData?.radius ? { ...gpsData, radius: parseRadiusText(gpsData.radius) } : undefined

const toIsoTime = (time: Time) =>
  (typeof time === 'number' ? new Date(time) : parseDateTime(time))?.toISOString() ?? null

/** For the creation and the update alike. */
export const toMissionInput = (values: MissionValues): CreateMissionInput => ({
  title: values.title,
  description: values.description,
  type: values.type,
  isPublished: true,
  startedAt: toIsoTime(values.startedAt),
  expiredAt: toIsoTime(values.expiredAt),
  content: values.type === MissionType.Quiz && values.isNoQuiz ? noQuiz : values.content,
  reward: values.reward,
  gpsData: toMissionGpsDataInput(values.hasCheckIn ? values.gpsData : null),
})
